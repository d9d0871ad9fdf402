import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useState } from 'react';

/** How long a guest waits for what they can do without. */
const optionalTimeout = 2000;
/** For what they need: then the screen says that it is missing, and offers to try again. */
export const requiredTimeout = 20_000;

/**
 * Waits for an answer that the guest can do without: after two seconds they go on, with nothing. What the answer brings
 * is filled in by the action that asked, whenever it comes.
 */
export const waitAtMost = <Answer>(answer: Promise<Answer>, patience = optionalTimeout): Promise<Answer | undefined> =>
  Promise.race([answer, delay(patience).then(() => undefined)]);

/** The same for a screen: whether it still shows its placeholder for something that the guest can do without. */
export const useBriefLoading = (isLoading: boolean) => {
  const [isOverdue, setIsOverdue] = useState(false);
  if (!isLoading && isOverdue) setIsOverdue(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsOverdue(true), optionalTimeout);
    return () => clearTimeout(timer);
  }, [isLoading]);
  return isLoading && !isOverdue;
};
