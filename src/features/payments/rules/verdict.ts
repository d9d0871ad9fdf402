import { isReliableReply } from '@/api/answers';
import type { ApiResult } from '@/api/results';
import { serverNow } from '@/platform/serverClock';
import type { Payment } from '@/store/slices/ledgerState';
import { confirmationTimeout, requestLifetime } from './timeouts';

/** What the gateway or the server says about a payment. "pending": not paid yet. "silence": no reliable response. */
export type PaymentAnswer = 'paid' | 'refused' | 'pending' | 'silence';

/** While the outcome is unknown, the guest either "may pay again" for the same thing or "must wait". */
export type Verdict = 'taken' | 'refused' | 'may pay again' | 'must wait';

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

const needsApproval = ({ isUnasked }: Pick<Payment, 'isUnasked'>) => !isUnasked;

/** True if the guest has to approve the payment. Only they know whether they already have. */
export const isAwaitingApproval = (payment: Pick<Payment, 'money' | 'isUnasked'>) =>
  payment.money === 'asked for' && needsApproval(payment);

/** The latest time at which a charge without approval may have reached the server. */
const lastArrivalOf = ({ pressedAt, endedAt }: Pick<Payment, 'pressedAt' | 'endedAt'>) => {
  const isRequestRunning = endedAt === null;
  if (isRequestRunning) return pressedAt + requestLifetime;
  // The app was closed during the request, so nobody knows when the request ended.
  if (endedAt === undefined) return pressedAt;
  return endedAt;
};

/** Decides what an answer means for a payment. `askedAt` matters because answers can arrive late. */
export const verdictOf = (
  payment: Pick<Payment, 'money' | 'isUnasked' | 'pressedAt' | 'endedAt'>,
  answer: PaymentAnswer,
  askedAt = serverNow(),
): Verdict => {
  if (answer === 'refused') return 'refused';
  if (answer === 'paid' || payment.money === 'taken') return 'taken';
  // The guest knows whether they have approved the payment.
  if (needsApproval(payment)) return 'may pay again';
  // Once the charge has had time to take effect, "pending" means that nothing was charged.
  const isUncharged = answer === 'pending' && askedAt - lastArrivalOf(payment) >= confirmationTimeout;
  return isUncharged ? 'may pay again' : 'must wait';
};
