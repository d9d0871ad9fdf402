import type { Payment } from '@/store/slices/ledgerState';
import type { Answer } from '../rules/verdict';
import { askFlow, type FlowAnswer } from './flowQuestions';
import { askTransactionStatus } from './transactionStatus';

/** Asks once how a payment went. The platform also says what was bought, the gateway doesn't. */
export const askWhoKnows = async (payment: Payment): Promise<{ answer: Answer } | FlowAnswer> =>
  payment.whoKnows === 'gateway' ? { answer: await askTransactionStatus(payment) } : askFlow(payment);

/**
 * The same long after the press, when a cart may have become an order whatever the gateway says. The first yes counts,
 * however silent the other one is.
 */
export const askEverybody = (payment: Payment): Promise<Answer> => {
  const wordOf = async (asked: Promise<{ answer: Answer }>) => (await asked).answer;
  const answer = wordOf(askWhoKnows(payment));
  if (payment.flow !== 'cart' || payment.whoKnows !== 'gateway') return answer;
  const order = wordOf(askFlow(payment));
  return new Promise((resolve) => {
    for (const asked of [answer, order]) void asked.then((word) => word === 'paid' && resolve(word));
    void Promise.all([answer, order]).then(([word]) => resolve(word));
  });
};
