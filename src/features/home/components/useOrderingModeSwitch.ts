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
 * Selects the ordering mode that the guest presses, once the highlight has slid there. If the selected mode closes
 * while the guest is on home, selects the first open one. Dine-in stays selected if their table has a bill.
 */
export const useOrderingModeSwitch = (off: ClosedFlags, isLoading: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const now = useNow();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const selectedKey = useAppSelector(selectSelectedModeKey);
  const [target, setTarget] = useState<OrderingModeTab | null>(null);

  // Until the first menu has loaded, the outlet and the mode are from the last visit and may still change.
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isSettled = hasMenu && !isLoading && !target && !hasAnythingOff(off);
  const { toggleReminder, remindOnceSettled } = useTakeAwayReminder(isSettled);

  const choose = (tab: OrderingModeTab) => {
    if (tab.internalName === PICK_UP_MODE) toggleReminder(true);
    void dispatch(switchOrderingMode(tab));
  };

  const onPressTab = (tab: OrderingModeTab) => {
    if (Object.keys(tabs).length < 2) return;
    dispatch(setBillingButtonData({ doNotShowButton: tab.internalName !== DINE_IN_MODE }));
    // The highlight is already there, so it won't slide.
    if (tab.key === selectedKey && !target) return choose(tab);
    dispatch(setDoNotShowBottomTabAccessories(true));
    setTarget(tab);
  };

  const onSlideEnd = () => {
    if (!target) return;
    setTarget(null);
    if (isFocused) choose(target);
    else dispatch(setDoNotShowBottomTabAccessories(false));
  };

  const isAtBill = useAppSelector(selectHasTableBill) && selectedKey === DINE_IN_MODE;
  const isOff = off.isSelectedDeliveryConfigIsOff && !off.checkIsOutletClosed;
  const isLeaving = isFocused && !isLoading && !target && isOff && !isAtBill;
  const replacement = isLeaving ? firstOpenMode(tabs, now) : undefined;
  const replace = useEffectEvent(() => {
    if (!replacement) return;
    remindOnceSettled();
    void dispatch(switchOrderingMode(replacement));
  });
  useEffect(() => void replace(), [replacement?.key]);

  return { activeTabName: target?.key ?? null, onPressTab, onSlideEnd };
};
