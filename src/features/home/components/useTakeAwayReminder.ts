import { useEffect, useEffectEvent, useRef } from 'react';
import { PICK_UP_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';

/**
 * Whether the guest has seen the reminder, on home or in the cart. Not part of the component, because home mounts again
 * after each order.
 */
let wasShown = false;

/**
 * Reminds guests who arrive with takeaway selected that they have to collect their order. Call `remindNow` when they
 * select takeaway themselves, and `remindAfterSwitch` before the app selects another mode for them.
 */
export const useTakeAwayReminder = (isModeFinal: boolean) => {
  const dispatch = useAppDispatch();
  // Don't use `useIsFocused`, because it is true before the store knows the new screen, and the notice would not open.
  const isInFront = useAppSelector((state) => state.applicationState.currentActiveScreen === 'home');
  const mode = useAppSelector(selectSelectedOrderingMode)?.internalName;
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  const isShown = useAppSelector((state) => state.uiModalsState.isVisibleTakeAwayInfoModal);
  /** True until the reminder has been shown or turned out to be unnecessary. */
  const isDue = useRef(!wasShown);
  useEffect(() => {
    if (!isShown) return;
    wasShown = true;
    // The guest may have opened the cart before home had loaded, and chosen takeaway there.
    isDue.current = false;
  }, [isShown]);

  const remindNow = () => void dispatch(toggleTakeAwayInfoModal({ isVisible: true }));
  const onFinalMode = useEffectEvent(() => {
    if (mode !== PICK_UP_MODE) {
      isDue.current = false;
      dispatch(toggleTakeAwayInfoModal({ isVisible: false }));
    } else if (isDue.current && !isChoosingAddress) remindNow();
  });
  useEffect(() => {
    if (isInFront && isModeFinal && mode) onFinalMode();
  }, [isInFront, isModeFinal, mode]);

  return {
    remindNow,
    /** Reminds the guest if the app switches to takeaway, because they may not notice that. */
    remindAfterSwitch: () => {
      isDue.current = true;
    },
  };
};
