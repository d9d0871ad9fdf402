import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { DINE_IN_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { selectHasTableBill } from '@/features/orders/selectors/selectHasTableBill';
import { firstOpenMode } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDoNotShowBottomTabAccessories } from '@/store/setters/application';
import { setBillingButtonData } from '@/store/setters/dineIn';
import { selectMenu, selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import { switchOrderingMode } from '../actions/switchOrderingMode';
import { type ClosedFlags, hasAnythingOff } from './useClosedFlags';
import { useTakeAwayReminder } from './useTakeAwayReminder';

/**
 * If the selected mode closes while the guest is on home, selects the first open one. Dine-in stays selected if the
 * guest's table has a bill.
 */
const useClosedModeReplacement = (closedFlags: ClosedFlags, canReplace: boolean, onReplace: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const now = useNow();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const selectedKey = useAppSelector(selectSelectedModeKey);
  const hasTableBill = useAppSelector(selectHasTableBill);

  const findReplacement = () => {
    const { isSelectedDeliveryConfigIsOff: isModeClosed, checkIsOutletClosed: isOutletClosed } = closedFlags;
    if (!isFocused || !canReplace || !isModeClosed || isOutletClosed) return undefined;
    if (selectedKey === DINE_IN_MODE && hasTableBill) return undefined;
    return firstOpenMode(tabs, now);
  };
  const replacement = findReplacement();

  const replace = useEffectEvent(() => {
    if (!replacement) return;
    onReplace();
    void dispatch(switchOrderingMode(replacement));
  });
  useEffect(() => {
    replace();
  }, [replacement?.key]);
};

/** Selects the ordering mode that the guest presses, once the highlight has slid there. */
export const useOrderingModeSwitch = (closedFlags: ClosedFlags, isLoading: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const selectedKey = useAppSelector(selectSelectedModeKey);
  /** The mode that the guest has pressed, until the highlight has slid there. */
  const [pressedTab, setPressedTab] = useState<OrderingModeTab | null>(null);
  const isSwitchingMode = pressedTab !== null;
  const isIdle = !isLoading && !isSwitchingMode;

  // Until the first menu has loaded, the outlet and the mode are from the last visit and may still change.
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isModeFinal = isIdle && hasMenu && !hasAnythingOff(closedFlags);
  const { remindNow, remindAfterSwitch } = useTakeAwayReminder(isModeFinal);
  useClosedModeReplacement(closedFlags, isIdle, remindAfterSwitch);

  const selectPressedMode = (tab: OrderingModeTab) => {
    if (tab.internalName === PICK_UP_MODE) remindNow();
    void dispatch(switchOrderingMode(tab));
  };

  const onPressTab = (tab: OrderingModeTab) => {
    dispatch(setBillingButtonData({ doNotShowButton: tab.internalName !== DINE_IN_MODE }));
    // The highlight is already there, so it won't slide.
    if (tab.key === selectedKey && !isSwitchingMode) return selectPressedMode(tab);
    // Hide the cart and the orders above the tab bar. `switchOrderingMode` shows them again.
    dispatch(setDoNotShowBottomTabAccessories(true));
    setPressedTab(tab);
  };

  const onSlideEnd = () => {
    if (!pressedTab) return;
    setPressedTab(null);
    if (isFocused) selectPressedMode(pressedTab);
    else dispatch(setDoNotShowBottomTabAccessories(false));
  };

  return { activeTabName: pressedTab?.key ?? selectedKey, isSwitchingMode, onPressTab, onSlideEnd };
};
