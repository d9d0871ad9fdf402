/** Resolves once the queue is empty. */
let lastRequest: Promise<unknown> = Promise.resolve();

/**
 * Cart updates, offer changes, and orders that aren't paid online run in this queue. A request starts once the ones
 * before it have been answered, so it can use their results. It must not wait for another queued request, for a menu or
 * for the guest, because that would block the queue.
 */
export const queueCartRequest = <Result>(request: () => Promise<Result>): Promise<Result> => {
  const result = lastRequest.then(request);
  lastRequest = result.catch(() => undefined);
  return result;
};
