import { navigationRef } from './navigationRef';

const paymentRoutes: (string | undefined)[] = [
  'payment-option-screen',
  'add-new-upi-id-screen',
  'add-new-payment-card',
  'net-banking-screen',
];

/** Elsewhere nobody waits for the outcome of a payment. */
export const isOnPaymentRoute = () =>
  navigationRef.isReady() && paymentRoutes.includes(navigationRef.getCurrentRoute()?.name);
