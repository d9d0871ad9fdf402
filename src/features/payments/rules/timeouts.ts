import { serverNow } from '@/platform/serverClock';
import type { Payment } from '@/store/slices/ledgerState';

// All in milliseconds.

const minute = 60_000;

/** How long the app may block the guest while it waits for an outcome. */
export const outcomeTimeout = minute;

/** How long to wait for the checks right before a charge, such as whether an earlier payment has gone through. */
export const lastCheckTimeout = 5000;

/** How long the gateway and the server may take to register a payment that has just been made. */
export const confirmationTimeout = 10_000;

/**
 * For how long a request can still reach the server after it was sent. Later, the app may still be waiting for a
 * response, but the phone no longer resends the request.
 */
export const requestLifetime = 15 * minute;

/** How long to wait for a first response before telling the guest that a payment is unconfirmed. */
export const quickCheckTimeout = 1500;

const ageOf = (time: number) => serverNow() - time;

/** True for an hour after the guest pressed the button. A similar purchase in that hour is probably the same one. */
export const isRecent = (payment: Payment) => ageOf(payment.pressedAt) < 60 * minute;

/** True while the guest may still be waiting for what they paid for. */
export const isWorthPolling = (payment: Payment) =>
  payment.isGivenUp ? ageOf(payment.pressedAt) < 5 * minute : isRecent(payment);
