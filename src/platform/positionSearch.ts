import type { Position, PositionFix, PositionOptions } from './position.types';

/** Starts to look for a position and calls back later, never at once; returns what ends it. */
type Search = (
  options: PositionOptions,
  onFix: (fix: PositionFix) => void,
  onError: (error: Error) => void,
) => () => void;

/**
 * Phones may search for ever: here the first of a position, an error and the time limit ends the search. Positions
 * older than `longestAge`, in milliseconds, don't count.
 */
export const positionSearch = (search: Search, longestAge = Infinity): Pick<Position, 'read' | 'watch'> => {
  const watch: Position['watch'] = (options, onFix, onError) => {
    let isOver = false;
    const stop = () => {
      isOver = true;
      clearTimeout(timer);
      endSearch();
    };
    const finish = <Outcome>(tell: (outcome: Outcome) => void) => {
      return (outcome: Outcome) => {
        if (isOver) return;
        stop();
        tell(outcome);
      };
    };
    const fail = finish(onError);
    const timer = setTimeout(() => fail(new Error('No position within the time limit')), options.timeLimit);
    const succeed = finish(onFix);
    const endSearch = search(options, (fix) => Date.now() - fix.timestamp <= longestAge && succeed(fix), fail);
    return stop;
  };
  return { watch, read: (options) => new Promise((resolve, reject) => watch(options, resolve, reject)) };
};
