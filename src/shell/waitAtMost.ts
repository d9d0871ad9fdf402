import { delay } from 'es-toolkit/promise/delay';

/** How long to wait for something that guests can do without, in milliseconds. */
export const optionalTimeout = 2000;
/** How long to wait for something that the next step needs, in milliseconds. */
export const requiredTimeout = 20_000;

/**
 * Phones pause all timers while another app is in front. When the guest returns, an overdue timer runs before the
 * responses that have arrived in the meantime. A second timer gives them this long to be handled, in milliseconds.
 */
const catchUpTime = 250;

const timeOut = async (timeout: number) => {
  await delay(timeout - catchUpTime);
  await delay(catchUpTime);
  return undefined;
};

/**
 * Waits for a promise, but no longer than two seconds by default, so that a slow request doesn't hold the guest up.
 * Resolves to `undefined` if the time runs out. The request isn't cancelled, so its late response can still update the
 * store.
 */
export const waitAtMost = <Answer>(answer: Promise<Answer>, timeout = optionalTimeout): Promise<Answer | undefined> =>
  Promise.race([answer, timeOut(timeout)]);
