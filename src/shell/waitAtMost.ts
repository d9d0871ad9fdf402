import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useState } from 'react';

/** How long to wait for something that guests can do without, in milliseconds. */
const optionalTimeout = 2000;
/** How long to wait for something that the next step needs, in milliseconds. */
export const requiredTimeout = 20_000;

/**
 * Waits for a promise, but no longer than two seconds by default, so that a slow request doesn't hold the guest up.
 * Resolves to `undefined` if the time runs out. The request isn't cancelled, so its late response can still update the
 * store.
 */
export const waitAtMost = <Answer>(answer: Promise<Answer>, timeout = optionalTimeout): Promise<Answer | undefined> =>
  Promise.race([answer, delay(timeout).then(() => undefined)]);

/**
 * Returns `isLoading`, but by default only for the first two seconds. Use it to show a skeleton in place of something
 * that the guest can do without.
 */
export const useBriefLoading = (isLoading: boolean, timeout = optionalTimeout) => {
  const [isOverdue, setIsOverdue] = useState(false);
  if (!isLoading && isOverdue) setIsOverdue(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsOverdue(true), timeout);
    return () => clearTimeout(timer);
  }, [isLoading, timeout]);
  return isLoading && !isOverdue;
};
