import { random } from 'es-toolkit/math/random';
import { delay } from 'es-toolkit/promise/delay';
import { store } from '@/store/store';
import { isSilence } from './answers';
import type { ApiResult } from './results';

const FIRST_PAUSE = 1000;
/** Random, so that phones don't all retry at the same moment after an outage. */
const longestPause = () => random(45_000, 75_000);

/** Null or `undefined` if the query wasn't sent, for example because the guest isn't logged in. That isn't retried. */
export type Reply = ApiResult | null | undefined;

export interface RetryOptions {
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
 * Repeats a query after its first attempt until the server answers, even with a refusal. The phone's connection state
 * isn't enough to tell when to retry, because phones stay connected on a bad line or behind a hotel's login page.
 * Resolves to the last reply.
 */
export const retryAfter = async <Result extends Reply>(
  firstReply: Result,
  query: () => Promise<Result>,
  { isWanted, timeout = Infinity }: RetryOptions,
) => {
  const end = Date.now() + timeout;
  let pause = FIRST_PAUSE;
  let reply = firstReply;
  while (reply && isSilence(reply) && isWanted() && Date.now() + pause <= end) {
    await delay(pause);
    if (isWanted() && !isOffline()) reply = await query();
    pause = Math.min(2 * pause, longestPause());
  }
  return reply;
};

/** Like `retryAfter`, but also makes the first attempt. */
export const retryOnSilence = async <Result extends Reply>(query: () => Promise<Result>, options: RetryOptions) =>
  retryAfter(await query(), query, options);
