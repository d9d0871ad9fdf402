import { store } from '@/store/store';
import { isSilence } from './answers';
import { retryIfOutdated, selectRequestContext } from './retryIfOutdated';
import { type Reply, retryAfter } from './retryOnSilence';

/**
 * Creates a function that resolves to the first reply, so that a screen can show at once that loading has failed, but
 * goes on retrying in the background. It passes the first reply to `apply`, and later the server's answer. A newer call
 * stops the retries of the older ones. If the result of `selectContext` changes during a request, the request is
 * repeated.
 */
export const keepAsking = (selectContext = selectRequestContext) => {
  let newestCall = 0;
  let answeredCall = 0;
  return async <Result extends Reply>(queryServer: () => Promise<Result>, apply: (reply: Result) => void) => {
    const call = ++newestCall;
    const isNewest = () => call === newestCall;
    const query = () => retryIfOutdated(store.getState, queryServer, selectContext);
    const applyUnlessOutdated = (reply: Result) => {
      // The server has already answered a newer call.
      if (call < answeredCall) return;
      if (!reply || !isSilence(reply)) answeredCall = call;
      apply(reply);
    };

    const firstReply = await query();
    applyUnlessOutdated(firstReply);
    void retryAfter(firstReply, query, { isWanted: isNewest }).then((lastReply) => {
      if (lastReply !== firstReply && isNewest()) applyUnlessOutdated(lastReply);
    });
    return firstReply;
  };
};
