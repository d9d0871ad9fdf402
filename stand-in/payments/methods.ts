import type { AvailablePayment } from '../../src/constants/records/payment.ts';

const method = (payment_provider: string, payment_method: string, payment_method_id: number): AvailablePayment => ({
  payment_provider,
  payment_method,
  payment_method_id,
  active: true,
  cash_limit_exhausted_message: null,
});

/** Available at every outlet. The app lists them in this order. */
export const paymentMethods = [
  method('paytm', 'UPI_INTENT', 21),
  method('paytm', 'UPI', 22),
  method('stripe', 'CREDIT_CARD/DEBIT_CARD', 31),
  method('paytm', 'CREDIT_CARD', 23),
  method('paytm', 'DEBIT_CARD', 24),
  method('paytm', 'BALANCE', 25),
  method('paytm', 'NET_BANKING', 26),
  method('ccavenue', 'CCAVENUE', 41),
  method('cash-on-delivery', 'CASH_ON_DELIVERY', 1),
  method('cash-on-delivery', 'PAY_LATTER', 2),
];
