import type { Payment } from '@/store/slices/ledgerState';
import type { PaymentAnswer } from '../rules/verdict';
import { queryGatewayStatus } from './queryGatewayStatus';
import { type PurchaseStatus, queryPurchaseStatus } from './queryPurchaseStatus';

/** Asks once whether a payment went through. If the platform answers, its response also contains what was bought. */
export const queryPaymentOutcome = async (payment: Payment): Promise<{ answer: PaymentAnswer } | PurchaseStatus> =>
  payment.whoKnows === 'gateway' ? { answer: await queryGatewayStatus(payment) } : queryPurchaseStatus(payment);

/** Asks whether an earlier payment went through after all. */
export const queryEarlierPayment = async (payment: Payment): Promise<PaymentAnswer> => {
  const outcome = queryPaymentOutcome(payment);
  if (payment.flow !== 'cart' || payment.whoKnows !== 'gateway') return (await outcome).answer;
  // If a cart was paid for at the gateway, the platform may already have its order.
  const order = queryPurchaseStatus(payment);
  // If the first response is "paid", don't wait for the other one.
  const { answer: firstAnswer } = await Promise.race([outcome, order]);
  if (firstAnswer === 'paid' || (await order).answer === 'paid') return 'paid';
  return (await outcome).answer;
};
