import { selectIsOutcomeUnknown } from '@/features/payments/selectors/paymentInProgress';
import { store } from '@/store/store';

/** True while the guest is paying or placing an order, because a restart would interrupt that. */
export const isRestartUnsafe = () => {
  const state = store.getState();
  return selectIsOutcomeUnknown(state) || state.uiModalsState.isVisibleCreateOrderModal;
};
