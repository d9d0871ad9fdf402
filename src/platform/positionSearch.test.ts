import type { PositionFix, PositionOptions } from './position.types';
import { positionSearch } from './positionSearch';
import { stopTimersFor } from './stopTimersFor.fixture';

const options: PositionOptions = { isAccurate: true, timeLimit: 2000, maximumAge: 500, switchOnDialog: 'never' };
const fix: PositionFix = { coords: { latitude: 23.02, longitude: 72.57, accuracy: 10 }, timestamp: 0 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Simulates a phone that responds at the given times, in milliseconds. */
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
  ['an old position, then a new one', { oldFixAt: 10, fixAt: 100 }, ['fix']],
  ['only an old position', { oldFixAt: 10 }, ['No position within the time limit']],
  ['no response', {}, ['No position within the time limit']],
])('a search that gets %s (%j) reports %j', (_, answers, outcomes) => {
  const { position, end } = search(answers);
  const received: string[] = [];
  position.watch(
    options,
    () => received.push('fix'),
    ({ message }) => received.push(message),
  );
  jest.advanceTimersByTime(10_000);
  expect(received).toEqual(outcomes);
  expect(end).toHaveBeenCalledTimes(1);
});

test('a search continues after the guest has been in another app for longer than its time limit', () => {
  const { position } = search({ fixAt: 10_500 });
  const onFix = jest.fn();
  position.watch(options, onFix, jest.fn());
  stopTimersFor(10_000);
  jest.advanceTimersByTime(500);
  expect(onFix).toHaveBeenCalledTimes(1);
});

test('a cancelled search calls no callback', () => {
  const { position, end } = search({ fixAt: 100 });
  const callback = jest.fn();
  position.watch(options, callback, callback)();
  jest.advanceTimersByTime(10_000);
  expect(callback).not.toHaveBeenCalled();
  expect(end).toHaveBeenCalledTimes(1);
});
