import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PICK_UP_MODE } from '@/constants/appConstants';
import { selectHasBegun } from '@/features/outlets/selectors/selectHasBegun';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectOutletId, selectSelectedOrderingMode } from '@/store/slices/applicationState';

/**
 * Guests who find takeaway selected when they arrive did not choose it themselves: they are told once. Who comes back to
 * what they have begun in it knows already, unless they have to go to another outlet now. Returns how to tell those who
 * choose it, and how to have those told for whom the app chooses later.
 */
export const useTakeAwayReminder = (isSettled: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const mode = useAppSelector(selectSelectedOrderingMode)?.internalName;
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  const outletId = useAppSelector(selectOutletId);
  const hasBegun = useAppSelector(selectHasBegun);
  const knownAt = useRef(hasBegun && mode === PICK_UP_MODE ? outletId : null);
  const isDecided = useRef(false);

  const remind = (isVisible: boolean) => {
    isDecided.current = true;
    dispatch(toggleTakeAwayInfoModal({ isVisible }));
  };
  const decide = useEffectEvent(() => {
    if (mode !== PICK_UP_MODE) remind(false);
    else if (!isDecided.current && !isChoosingAddress && knownAt.current !== outletId) remind(true);
  });
  useEffect(() => {
    if (isFocused && isSettled && mode) decide();
  }, [isFocused, isSettled, mode]);
  const remindOnceSettled = () => {
    isDecided.current = false;
    knownAt.current = null;
  };
  return { remind, remindOnceSettled };
};
