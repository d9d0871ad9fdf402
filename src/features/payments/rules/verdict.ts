import type { ApiResult } from '@/api/client';
import type { Payment } from '@/store/slices/ledgerState';
import { hasAnswered } from './hasAnswered';
import { ageOf, requestLifetime, confirmationTimeout } from './timeouts';

/** What somebody who knows says of a payment. "pending": not yet. "silence": nothing that could be relied on. */
export type Answer = 'paid' | 'refused' | 'pending' | 'silence';

/** "taken": it is followed to what was bought. "free": the same thing may be paid for again. "open": not yet. */
export type Verdict = 'taken' | 'refused' | 'free' | 'open';

/**
 * What a reply says of a payment. To refuse is to say "not yet": the platform won't look at a cart whose dish is sold out,
 * and the guest must still be able to pay.
 */
export const answerIn = <Body>(reply: ApiResult<Body>, read: (body: Body) => Answer = () => 'paid'): Answer => {
  if (reply.success) return read(reply.data);
  return hasAnswered(reply) ? 'pending' : 'silence';
};

/**
 * What an answer means for a payment. Only the guest knows whether they have approved it, and they never approve another
 * one then: so any answer but "paid" leaves them free. Where nothing was asked of them, they need a no: "not yet" is none
 * while the phone's own request may still arrive, or has only just ended.
 */
export const verdictOf = (
  payment: Pick<Payment, 'money' | 'isUnasked' | 'pressedAt' | 'endedAt'>,
  answer: Answer,
): Verdict => {
  if (answer === 'refused') return 'refused';
  if (answer === 'paid' || payment.money === 'taken') return 'taken';
  if (!payment.isUnasked) return 'free';
  const { pressedAt, endedAt = pressedAt } = payment;
  const isNo = answer === 'pending' && ageOf(endedAt ?? pressedAt + requestLifetime) >= confirmationTimeout;
  return isNo ? 'free' : 'open';
};
