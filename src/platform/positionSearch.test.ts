import type { PositionFix, PositionOptions } from './position.types';
import { positionSearch } from './positionSearch';

const options: PositionOptions = { isAccurate: true, timeLimit: 2000, maximumAge: 500, switchOnDialog: 'never' };
const fix: PositionFix = { coords: { latitude: 23.02, longitude: 72.57, accuracy: 10 }, timestamp: 0 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A phone that answers at the given times, in milliseconds; without a time it never does. */
const search = ({ fixAt, errorAt, oldFixAt }: { fixAt?: number; errorAt?: number; oldFixAt?: number }) => {
  const end = jest.fn();
  const position = positionSearch((_, onFix, onError) => {
    if (oldFixAt !== undefined) setTimeout(() => onFix({ ...fix, timestamp: Date.now() - 20_000 }), oldFixAt);
    if (fixAt !== undefined) setTimeout(() => onFix({ ...fix, timestamp: Date.now() }), fixAt);
    if (errorAt !== undefined) setTimeout(() => onError(new Error('off')), errorAt);
    return end;
  }, 15_000);
  return { position, end };
};

test.each([
  ['a position in time', { fixAt: 1999, errorAt: 2500 }, ['fix']],
  ['an error, then a position', { errorAt: 100, fixAt: 200 }, ['off']],
  ['a position that comes too late', { fixAt: 2001 }, ['No position within the time limit']],
  ['a position of before, then a new one', { oldFixAt: 10, fixAt: 100 }, ['fix']],
  ['a position of before alone', { oldFixAt: 10 }, ['No position within the time limit']],
  ['no answer', {}, ['No position within the time limit']],
])('tells one outcome and ends the search: %s', (_, answers, outcomes) => {
  const { position, end } = search(answers);
  const told: string[] = [];
  position.watch(
    options,
    () => told.push('fix'),
    ({ message }) => told.push(message),
  );
  jest.advanceTimersByTime(10_000);
  expect(told).toEqual(outcomes);
  expect(end).toHaveBeenCalledTimes(1);
});

test('a search that was given up tells nothing', () => {
  const { position, end } = search({ fixAt: 100 });
  const tell = jest.fn();
  position.watch(options, tell, tell)();
  jest.advanceTimersByTime(10_000);
  expect(tell).not.toHaveBeenCalled();
  expect(end).toHaveBeenCalledTimes(1);
});
