import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PICK_UP_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';

/**
 * Reminds guests who arrive with takeaway selected that they have to collect their order. Call `toggleReminder` when
 * they select takeaway themselves, and `remindOnceSettled` before the app selects another mode for them.
 */
export const useTakeAwayReminder = (isSettled: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const mode = useAppSelector(selectSelectedOrderingMode)?.internalName;
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  const isDecided = useRef(false);

  const toggleReminder = (isVisible: boolean) => {
    isDecided.current = true;
    dispatch(toggleTakeAwayInfoModal({ isVisible }));
  };
  const decide = useEffectEvent(() => {
    if (mode !== PICK_UP_MODE) toggleReminder(false);
    else if (!isDecided.current && !isChoosingAddress) toggleReminder(true);
  });
  useEffect(() => {
    if (isFocused && isSettled && mode) decide();
  }, [isFocused, isSettled, mode]);
  const remindOnceSettled = () => {
    isDecided.current = false;
  };
  return { toggleReminder, remindOnceSettled };
};
