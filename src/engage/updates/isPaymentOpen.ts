import { store } from '@/store/store';

/** A payment whose outcome is not known yet would be lost with a restart, and the guest might pay twice. */
export const isPaymentOpen = () => {
  const { paymentState: payment, uiModalsState: modals } = store.getState();
  return (
    payment.isProcessingTransaction ||
    payment.isWebviewPaymentProcess ||
    payment.isUpiAppIntentPaymentProcess ||
    payment.isCheckingUpiIntentPaymentState ||
    payment.isCheckingPaymentStatus ||
    modals.isVisibleCreateOrderModal
  );
};
