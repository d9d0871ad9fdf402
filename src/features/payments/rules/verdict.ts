import type { Payment } from '@/store/slices/ledgerState';

/** What somebody who knows says of a payment. "pending": not yet. "silence": nothing that could be relied on. */
export type Answer = 'paid' | 'refused' | 'pending' | 'silence';

/** "taken": it is followed to what was bought. "free": the same thing may be paid for again. "open": not yet. */
export type Verdict = 'taken' | 'refused' | 'free' | 'open';

/** So long the platform may need to know of a charge, in milliseconds. */
const slowestCharge = 10_000;

/**
 * What an answer means for a payment. Only the guest knows whether they have approved it, and they never approve another
 * one then: so any answer but "paid" leaves them free. Where nothing was asked of them, they need a no.
 */
export const verdictOf = (
  { money, isUnasked, pressedAt }: Pick<Payment, 'money' | 'isUnasked' | 'pressedAt'>,
  answer: Answer,
  now = Date.now(),
): Verdict => {
  if (answer === 'refused') return 'refused';
  if (answer === 'paid' || money === 'taken') return 'taken';
  if (!isUnasked) return 'free';
  return answer === 'pending' && now - pressedAt >= slowestCharge ? 'free' : 'open';
};
