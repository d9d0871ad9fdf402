import type { Payment } from '@/store/slices/ledgerState';
import type { PaymentAnswer } from '../rules/verdict';
import { queryGatewayStatus } from './queryGatewayStatus';
import { type PurchaseStatus, queryPurchaseStatus } from './queryPurchaseStatus';

/** Asks once whether a payment went through. If the platform answers, its response also contains what was bought. */
export const queryPaymentOutcome = async (payment: Payment): Promise<{ answer: PaymentAnswer } | PurchaseStatus> =>
  payment.whoKnows === 'gateway' ? { answer: await queryGatewayStatus(payment) } : queryPurchaseStatus(payment);

/**
 * Asks whether an earlier payment went through after all. If a cart was paid for at the gateway, this also asks the
 * platform for the cart's order. The first "paid" counts, without waiting for the other response.
 */
export const queryEarlierPayment = (payment: Payment): Promise<PaymentAnswer> => {
  const answerOf = async (query: Promise<{ answer: PaymentAnswer }>) => (await query).answer;
  const answer = answerOf(queryPaymentOutcome(payment));
  if (payment.flow !== 'cart' || payment.whoKnows !== 'gateway') return answer;
  const order = answerOf(queryPurchaseStatus(payment));
  return new Promise((resolve) => {
    for (const each of [answer, order]) void each.then((result) => result === 'paid' && resolve(result));
    void Promise.all([answer, order]).then(([result]) => resolve(result));
  });
};
