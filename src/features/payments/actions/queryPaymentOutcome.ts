import type { Payment } from '@/store/slices/ledgerState';
import type { PaymentAnswer } from '../rules/verdict';
import { queryGatewayAtOnce, queryGatewayStatus } from './queryGatewayStatus';
import { type PurchaseStatus, queryPurchaseStatus } from './queryPurchaseStatus';

export interface PaymentOutcome {
  answer: PaymentAnswer;
  /** The platform's response, which contains what was bought. Missing if the gateway was asked. */
  purchaseStatus?: PurchaseStatus;
}

const queryWhoKnows = async (payment: Payment): Promise<PaymentOutcome> => {
  if (payment.whoKnows === 'gateway') return { answer: await queryGatewayStatus(payment) };
  const purchaseStatus = await queryPurchaseStatus(payment);
  return { answer: purchaseStatus.answer, purchaseStatus };
};

/** The payments that have been confirmed, even if the guest had already left them by then. */
const confirmedIds = new Set<string>();

/** Asks once whether a payment went through. */
export const queryPaymentOutcome = async (payment: Payment): Promise<PaymentOutcome> => {
  const outcome = await queryWhoKnows(payment);
  if (outcome.answer === 'paid') confirmedIds.add(payment.id);
  return outcome;
};

/**
 * Asks whether an earlier payment went through after all. If a cart was paid for at the gateway, the platform may
 * already have its order, so this asks both and doesn't wait for the second response if the first one is "paid".
 */
export const queryEarlierPayment = async (payment: Payment): Promise<PaymentAnswer> => {
  if (confirmedIds.has(payment.id)) return 'paid';
  const queryPlatform = async () => (await queryPurchaseStatus(payment)).answer;
  if (payment.whoKnows !== 'gateway') return queryPlatform();
  const gatewayAnswer = queryGatewayAtOnce(payment);
  if (payment.flow !== 'cart') return gatewayAnswer;
  const platformAnswer = queryPlatform();
  const firstAnswer = await Promise.race([gatewayAnswer, platformAnswer]);
  if (firstAnswer === 'paid' || (await platformAnswer) === 'paid') return 'paid';
  return gatewayAnswer;
};
