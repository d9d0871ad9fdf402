import type { Payment } from '@/store/slices/ledgerState';
import type { Answer } from '../rules/verdict';
import { askFlow } from './flowQuestions';
import { askTransactionStatus } from './transactionStatus';

/** Asks once how a payment went. */
export const askWhoKnows = async (payment: Payment): Promise<Answer> =>
  payment.whoKnows === 'gateway' ? askTransactionStatus(payment) : (await askFlow(payment)).answer;

/**
 * The same long after the press, when a cart may have become an order whatever the gateway says. The first yes counts,
 * however silent the other one is.
 */
export const askEverybody = (payment: Payment): Promise<Answer> => {
  const answer = askWhoKnows(payment);
  if (payment.flow !== 'cart' || payment.whoKnows !== 'gateway') return answer;
  const order = askFlow(payment).then((asked) => asked.answer);
  return new Promise((resolve) => {
    for (const asked of [answer, order]) void asked.then((word) => word === 'paid' && resolve(word));
    void Promise.all([answer, order]).then(([word]) => resolve(word));
  });
};
