import type { Position, PositionFix, PositionOptions } from './position.types';

/** Starts a search and returns a function that ends it. Must not call `onFix` or `onError` before returning. */
export type Search = (
  options: PositionOptions,
  onFix: (fix: PositionFix) => void,
  onError: (error: Error) => void,
) => () => void;

/**
 * Ends a search at its first position or error, or at its time limit, because phones may search forever. Ignores
 * positions that are older than `staleAfter`, in milliseconds.
 */
export const positionSearch = (search: Search, staleAfter = Infinity): Pick<Position, 'read' | 'watch'> => {
  const watch: Position['watch'] = (options, onFix, onError) => {
    let isOver = false;
    const stop = () => {
      isOver = true;
      clearTimeout(timer);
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
    const timer = setTimeout(() => fail(new Error('No position within the time limit')), options.timeLimit);
    const endSearch = search(options, succeed, fail);
    return stop;
  };
  return { watch, read: (options) => new Promise((resolve, reject) => watch(options, resolve, reject)) };
};
