import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';

/** False once the guest has left it, also when they have come back since: then it must start nothing more. */
export const isCurrentPayment = (state: RootState, { id, visit }: Payment) => {
  const payment = selectPayment(state);
  return payment?.id === id && payment.visit === visit;
};

/** Money is on its way: the form can't be changed any more. */
export const selectIsCharging = ({ paymentState: payment }: RootState) =>
  payment.isProcessingTransaction || payment.isWebviewPaymentProcess || payment.isUpiAppIntentPaymentProcess;

/** Something is under way that the guest must not interrupt. */
export const selectIsPaymentBusy = (state: RootState) => {
  const { paymentState: payment, orderState: order } = state;
  return (
    selectIsCharging(state) ||
    payment.isCheckingPaymentStatus ||
    selectIsOrderDetailLoading(state) ||
    order.isCheckingOrderCreated
  );
};

/** Nobody can say yet whether the payment that has begun went through. */
export const selectIsOutcomeUnknown = (state: RootState) => {
  const payment = selectPayment(state);
  if (!payment) return false;
  return payment.money !== 'settled' || state.paymentState.isInitiatingTransaction || selectIsPaymentBusy(state);
};
