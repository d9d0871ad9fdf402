import { random } from 'es-toolkit/math/random';
import { delay } from 'es-toolkit/promise/delay';
import { store } from '@/store/store';
import { isSilence } from './answers';
import type { ApiResult } from './client';
import { newestRun } from './newestRun';
import { orderedRuns } from './orderedRuns';
import { retryIfOutdated, selectRequestContext } from './retryIfOutdated';

const FIRST_PAUSE = 1000;
/** Random, so that phones don't all retry at the same moment after an outage. */
const longestPause = () => random(45_000, 75_000);

interface RetryOptions {
  /** Retries stop once this returns false. */
  isWanted: () => boolean;
  /**
   * In milliseconds. Starts when the first attempt has failed, so that a query is retried even if it hung for a long
   * time. By default, retries never time out.
   */
  timeout?: number;
}

const isOffline = () => store.getState().applicationState.is_app_connected_to_internet === false;

/**
 * Repeats a query until the server answers, even with a refusal. The phone's connection state isn't enough to tell when
 * to retry, because phones stay connected on a bad line or behind a hotel's login page. Resolves to the last reply.
 */
export const retryOnSilence = async <Reply extends ApiResult | null | undefined>(
  query: () => Promise<Reply>,
  { isWanted, timeout = Infinity }: RetryOptions,
  firstAttempt = query(),
) => {
  let reply = await firstAttempt;
  const end = Date.now() + timeout;
  for (let pause = FIRST_PAUSE; reply && isSilence(reply); pause = Math.min(2 * pause, longestPause())) {
    if (!isWanted() || Date.now() + pause > end) break;
    await delay(pause);
    if (isWanted() && !isOffline()) reply = await query();
  }
  return reply;
};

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

/**
 * Creates a function that resolves to the first reply, so that a screen can show at once that loading has failed, but
 * goes on retrying in the background. It passes the first reply to `apply`, and later the server's answer. A newer call
 * stops the retries of the older ones. If the result of `selectContext` changes during a request, the request is
 * repeated.
 */
export const keepAsking = (selectContext = selectRequestContext) => {
  const startRun = newestRun();
  const startOrderedRun = orderedRuns();
  return async <Reply extends ApiResult | null | undefined>(
    queryServer: () => Promise<Reply>,
    apply: (reply: Reply) => void,
  ) => {
    const query = () => retryIfOutdated(store.getState, queryServer, selectContext);
    const isWanted = startRun();
    const { claim, isOvertaken } = startOrderedRun();
    // A failed attempt doesn't claim its run, so that the answer to an older request can still be applied.
    const applyUnlessOvertaken = (reply: Reply) => {
      if (reply && isSilence(reply) ? !isOvertaken() : claim()) apply(reply);
    };
    const firstAttempt = query();
    const first = await firstAttempt;
    applyUnlessOvertaken(first);
    void retryOnSilence(query, { isWanted }, firstAttempt).then(
      (reply) => reply !== first && isWanted() && applyUnlessOvertaken(reply),
    );
    return first;
  };
};
