import { newestRun } from './newestRun';
import type { ApiResult } from './results';
import { retryOnSilence, type RetryOptions } from './retryOnSilence';

/**
 * Creates a function that works like `retryOnSilence`, but only for its newest call. Older calls stop retrying and
 * resolve to `undefined`.
 */
export const untilAnswered = () => {
  const startRun = newestRun();
  return async <Reply extends ApiResult>(
    query: () => Promise<Reply>,
    { isWanted = () => true, timeout }: Partial<RetryOptions> = {},
  ) => {
    const isNewest = startRun();
    const reply = await retryOnSilence(query, { isWanted: () => isNewest() && isWanted(), timeout });
    return isNewest() ? reply : undefined;
  };
};
