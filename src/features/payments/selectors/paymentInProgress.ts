import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';

/**
 * False once the guest has left the payment, even if they have returned to it. Actions that were still waiting for a
 * response must then stop, because they could charge the guest without their consent.
 */
export const isCurrentPayment = (state: RootState, { id, visit }: Payment) => {
  const payment = selectCurrentPayment(state);
  return payment?.id === id && payment.visit === visit;
};

/** True while the payment is being charged, so the forms are locked. */
export const selectIsCharging = ({ paymentState }: RootState) =>
  paymentState.isProcessingTransaction ||
  paymentState.isWebviewPaymentProcess ||
  paymentState.isUpiAppIntentPaymentProcess;

/** True while the guest has to wait, for example because a payment is being charged or checked. */
export const selectIsPaymentBusy = (state: RootState) =>
  selectIsCharging(state) ||
  state.paymentState.isCheckingPaymentStatus ||
  selectIsOrderDetailLoading(state) ||
  state.orderState.isCheckingOrderCreated;

/** True while the current payment isn't settled, or while the app is still busy with it. */
export const selectIsOutcomeUnknown = (state: RootState) => {
  const payment = selectCurrentPayment(state);
  if (!payment) return false;
  return payment.money !== 'settled' || state.paymentState.isInitiatingTransaction || selectIsPaymentBusy(state);
};
