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
import { hasAnythingOff, type OffFlags } from './useOffFlags';
import { useTakeAwayReminder } from './useTakeAwayReminder';

/**
 * A pressed mode is selected when its mark has arrived there; until then the page waits. Where the selected one closes,
 * the first that is open takes its place, while the guest is here to see it. Nobody is led away from a table with a bill.
 */
export const useOrderingModeSwitch = (off: OffFlags, isLoading: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const now = useNow();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const selectedKey = useAppSelector(selectSelectedModeKey);
  const [target, setTarget] = useState<OrderingModeTab | null>(null);

  // Until the first menu is there, the outlet and mode of the last visit stand in for those to come.
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isSettled = hasMenu && !isLoading && !target && !hasAnythingOff(off);
  const { remind, remindOnceSettled } = useTakeAwayReminder(isSettled);

  const choose = (tab: OrderingModeTab) => {
    if (tab.internalName === PICK_UP_MODE) remind(true);
    void dispatch(switchOrderingMode(tab));
  };

  const onPressTab = (tab: OrderingModeTab) => {
    if (Object.keys(tabs).length < 2) return;
    dispatch(setBillingButtonData({ doNotShowButton: tab.internalName !== DINE_IN_MODE }));
    // Nothing slides to where it is already.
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
