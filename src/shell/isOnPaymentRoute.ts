import { isInFront } from './navigationRef';

/** Elsewhere nobody waits for the outcome of a payment. */
export const isOnPaymentRoute = () =>
  isInFront('payment-option-screen', 'add-new-upi-id-screen', 'add-new-payment-card', 'net-banking-screen');
