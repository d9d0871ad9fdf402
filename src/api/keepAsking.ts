import { store } from '@/store/store';
import { isSilence } from './answers';
import { retryIfOutdated, selectRequestContext } from './retryIfOutdated';
import { type Reply, retryAfter } from './retryOnSilence';

/**
 * For data that the app can do without for a while, such as the restaurant's settings:
 *
 *     const requestSettings = keepAsking();
 *     await requestSettings(query, (reply) => store(reply));
 *
 * Waits only for the first reply and passes it to `apply`, even if it is a failure. Then retries in the background until
 * the server answers, and applies that answer, too. A newer call stops the retries of the older ones. If the result of
 * `selectContext` changes during a request, the request is repeated.
 */
export const keepAsking = (selectContext = selectRequestContext) => {
  let newestCall = 0;
  let newestAnsweredCall = 0;
  return async <Result extends Reply>(queryServer: () => Promise<Result>, apply: (reply: Result) => void) => {
    const call = ++newestCall;
    const isNewest = () => call === newestCall;
    const query = () => retryIfOutdated(store.getState, queryServer, selectContext);
    const applyUnlessOutdated = (reply: Result) => {
      if (call < newestAnsweredCall) return;
      const isAnswer = !reply || !isSilence(reply);
      if (isAnswer) newestAnsweredCall = call;
      apply(reply);
    };

    const retryInBackground = async (firstReply: Result) => {
      const lastReply = await retryAfter(firstReply, query, { isWanted: isNewest });
      const hasRetried = lastReply !== firstReply;
      if (hasRetried && isNewest()) applyUnlessOutdated(lastReply);
    };

    const firstReply = await query();
    applyUnlessOutdated(firstReply);
    void retryInBackground(firstReply);
    return firstReply;
  };
};
