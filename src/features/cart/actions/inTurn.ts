/** Ends when nobody changes the server's copy of the cart any more. */
let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * Whoever changes the server's copy of the cart, or makes an order of it, stands in one queue: a turn begins when those
 * before it have been answered, and finds what they have brought. No turn may wait for another one, for a menu or for
 * the guest.
 */
export const inTurn = <Result>(turn: () => Promise<Result>): Promise<Result> => {
  const own = lastTurn.then(turn);
  lastTurn = own.catch(() => undefined);
  return own;
};
