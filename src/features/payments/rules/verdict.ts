import type { ApiResult } from '@/api/client';
import type { Payment } from '@/store/slices/ledgerState';
import { isReliableReply } from './isReliableReply';
import { ageOf, confirmationTimeout, requestLifetime } from './timeouts';

/** What the gateway or the server says about a payment. "pending": not paid yet. "silence": no reliable response. */
export type PaymentAnswer = 'paid' | 'refused' | 'pending' | 'silence';

/** "free": the guest may pay for the same thing again. "open": not yet, because the payment may still go through. */
export type Verdict = 'taken' | 'refused' | 'free' | 'open';

/**
 * Reads the answer from a response. A refused request counts as "pending", because the server refuses to look at carts
 * with a sold-out dish, and the guest must still be able to pay.
 */
export const answerIn = <Body>(
  reply: ApiResult<Body>,
  read: (body: Body) => PaymentAnswer = () => 'paid',
): PaymentAnswer => {
  if (reply.success) return read(reply.data);
  return isReliableReply(reply) ? 'pending' : 'silence';
};

/**
 * Decides what an answer means for a payment. Guests who had to approve it know whether they did, so they may pay again
 * unless the answer is "paid". If there was nothing to approve, only a "refused" lets them pay again, or a "pending"
 * once the request for the charge has ended and had time to take effect. A payment that is known to be taken stays so,
 * unless the answer is "refused".
 */
export const verdictOf = (
  payment: Pick<Payment, 'money' | 'isUnasked' | 'pressedAt' | 'endedAt'>,
  answer: PaymentAnswer,
): Verdict => {
  if (answer === 'refused') return 'refused';
  if (answer === 'paid' || payment.money === 'taken') return 'taken';
  if (!payment.isUnasked) return 'free';
  const { pressedAt, endedAt = pressedAt } = payment;
  const isNo = answer === 'pending' && ageOf(endedAt ?? pressedAt + requestLifetime) >= confirmationTimeout;
  return isNo ? 'free' : 'open';
};
