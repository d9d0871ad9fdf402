import { newestRun } from './newestRun';
import type { ApiResult } from './results';
import { retryOnSilence, type RetryOptions } from './retryOnSilence';

/**
 * Creates a function that retries a query until the server answers, like `retryOnSilence`. If it is called again in the
 * meantime, the older call stops retrying and resolves to `undefined`.
 */
export const untilAnsweredOrReplaced = () => {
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
