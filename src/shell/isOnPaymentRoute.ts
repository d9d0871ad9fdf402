import { isInFront } from './navigationRef';

export const isOnPaymentRoute = () =>
  isInFront('payment-option-screen', 'add-new-upi-id-screen', 'add-new-payment-card', 'net-banking-screen');
