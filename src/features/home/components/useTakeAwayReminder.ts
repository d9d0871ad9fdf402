import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PICK_UP_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';

/** Guests who find takeaway selected when they arrive did not choose it themselves: they are told once. */
export const useTakeAwayReminder = (isSettled: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const mode = useAppSelector(selectSelectedOrderingMode)?.internalName;
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  const isDecided = useRef(false);

  const decide = useEffectEvent(() => {
    const isTakeAway = mode === PICK_UP_MODE;
    if (isTakeAway && (isDecided.current || isChoosingAddress)) return;
    isDecided.current = true;
    dispatch(toggleTakeAwayInfoModal({ isVisible: isTakeAway }));
  });
  useEffect(() => {
    if (isFocused && isSettled && mode) decide();
  }, [isFocused, isSettled, mode]);
};
