import type { Payment } from '@/store/slices/ledgerState';
import type { Answer } from '../rules/verdict';
import { askFlow } from './flowQuestions';
import { askTransactionStatus } from './transactionStatus';

/** Asks once how a payment went. */
export const askWhoKnows = async (payment: Payment): Promise<Answer> =>
  payment.whoKnows === 'gateway' ? askTransactionStatus(payment) : (await askFlow(payment)).answer;

/** The same long after the press, when a cart may have become an order whatever the gateway says. */
export const askEverybody = async (payment: Payment): Promise<Answer> => {
  const isOrdered = payment.flow === 'cart' && (await askFlow(payment)).answer === 'paid';
  return isOrdered ? 'paid' : askWhoKnows(payment);
};
