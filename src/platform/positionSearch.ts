import type { Position, PositionFix, PositionOptions } from './position.types';

/** Starts a search and returns a function that ends it. Must not call `onFix` or `onError` before returning. */
export type Search = (
  options: PositionOptions,
  onFix: (fix: PositionFix) => void,
  onError: (error: Error) => void,
) => () => void;

/** How often to check the time limit, in milliseconds. */
const tick = 1000;

/**
 * Ends a search at its first position or error, or at its time limit, because phones may search forever. Ignores
 * positions that are older than `staleAfter`, in milliseconds.
 */
export const positionSearch = (search: Search, staleAfter = Infinity): Pick<Position, 'read' | 'watch'> => {
  const watch: Position['watch'] = (options, onFix, onError) => {
    let isOver = false;
    const stop = () => {
      isOver = true;
      clearInterval(timer);
      endSearch();
    };
    const succeed = (fix: PositionFix) => {
      const isStale = Date.now() - fix.timestamp > staleAfter;
      if (isOver || isStale) return;
      stop();
      onFix(fix);
    };
    const fail = (error: Error) => {
      if (isOver) return;
      stop();
      onError(error);
    };
    // Phones pause the search and all timers while another app is in front, or the dialog that switches on the location
    // service. A single timer would end the search as soon as the guest returns, so count the seconds instead.
    let timeLeft = options.timeLimit;
    const timer = setInterval(() => {
      timeLeft -= tick;
      if (timeLeft <= 0) fail(new Error('No position within the time limit'));
    }, tick);
    const endSearch = search(options, succeed, fail);
    return stop;
  };
  return { watch, read: (options) => new Promise((resolve, reject) => watch(options, resolve, reject)) };
};
