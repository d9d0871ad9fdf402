import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PICK_UP_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';

/**
 * Reminds guests who arrive with takeaway selected that they have to collect their order. Call `remindNow` when they
 * select takeaway themselves, and `remindOnceSettled` before the app selects another mode for them.
 */
export const useTakeAwayReminder = (isSettled: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const mode = useAppSelector(selectSelectedOrderingMode)?.internalName;
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  /** True until the reminder has been shown or turned out to be unnecessary. */
  const isDue = useRef(true);

  const setReminder = (isVisible: boolean) => {
    isDue.current = false;
    dispatch(toggleTakeAwayInfoModal({ isVisible }));
  };
  const updateReminder = useEffectEvent(() => {
    if (mode !== PICK_UP_MODE) setReminder(false);
    else if (isDue.current && !isChoosingAddress) setReminder(true);
  });
  useEffect(() => {
    if (isFocused && isSettled && mode) updateReminder();
  }, [isFocused, isSettled, mode]);

  return {
    remindNow: () => setReminder(true),
    remindOnceSettled: () => {
      isDue.current = true;
    },
  };
};
