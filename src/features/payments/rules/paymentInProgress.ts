import type { RootState } from '@/store/state';

/** Something is under way that the guest must not interrupt. */
export const selectIsPaying = ({ paymentState: payment, orderState: order }: RootState) =>
  payment.isProcessingTransaction ||
  payment.isWebviewPaymentProcess ||
  payment.isUpiAppIntentPaymentProcess ||
  payment.isCheckingPaymentStatus ||
  order.isOrderDetailLoading ||
  order.isCheckingOrderCreated;

/** Nobody can say yet whether the payment that has begun went through. */
export const selectIsOutcomeOpen = (state: RootState) => {
  const { paymentMethodData, isInitiatingTransaction, isCheckingUpiIntentPaymentState } = state.paymentState;
  if (!paymentMethodData.payment) return false;
  return (
    Boolean(paymentMethodData.whoKnows) ||
    isInitiatingTransaction ||
    isCheckingUpiIntentPaymentState ||
    selectIsPaying(state)
  );
};
