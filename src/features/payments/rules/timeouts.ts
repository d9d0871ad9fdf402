import { serverNow } from '@/platform/serverClock';
import type { Payment } from '@/store/slices/ledgerState';

// How long anybody waits, in milliseconds.

const minute = 60_000;

/** For an outcome without a way out. */
export const outcomeTimeout = minute;

/** For a last look at an earlier payment, before the next one. */
export const lastCheckTimeout = 5000;

/** For gateway and platform to hear of what the guest has just done, or of a charge. */
export const confirmationTimeout = 10_000;

/** For a request to arrive: by then no phone sends it again, though it may go on waiting for an answer that got lost. */
export const requestLifetime = 15 * minute;

/** For a first answer, where the guest has probably not paid: they are in a hurry. */
export const quickCheckTimeout = 1500;

export const ageOf = (time: number) => serverNow() - time;

/** Not long ago: the next thing of its kind may well be the same one. */
export const isRecent = (payment: Payment) => ageOf(payment.pressedAt) < 60 * minute;

/** Somebody may still be waiting for what they have paid for. */
export const isFollowed = (payment: Payment) =>
  payment.isGivenUp ? ageOf(payment.pressedAt) < 5 * minute : isRecent(payment);
