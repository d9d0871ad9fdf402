import { selectIsOutcomeUnknown } from '@/features/payments/selectors/paymentInProgress';
import { store } from '@/store/store';

/** A payment whose outcome is not known yet would be lost with a restart, and the guest might pay twice. */
export const isRestartUnsafe = () => {
  const state = store.getState();
  return selectIsOutcomeUnknown(state) || state.uiModalsState.isVisibleCreateOrderModal;
};
