import { selectPayment } from '@/store/slices/ledgerState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';

/** Something is under way that the guest must not interrupt. */
export const selectIsPaying = (state: RootState) => {
  const { paymentState: payment, orderState: order } = state;
  return (
    payment.isProcessingTransaction ||
    payment.isWebviewPaymentProcess ||
    payment.isUpiAppIntentPaymentProcess ||
    payment.isCheckingPaymentStatus ||
    selectIsOrderDetailLoading(state) ||
    order.isCheckingOrderCreated
  );
};

/** Nobody can say yet whether the payment that has begun went through. */
export const selectIsOutcomeOpen = (state: RootState) => {
  const payment = selectPayment(state);
  if (!payment) return false;
  return payment.money !== 'settled' || state.paymentState.isInitiatingTransaction || selectIsPaying(state);
};
