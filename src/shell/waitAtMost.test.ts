import { requiredTimeout, waitAtMost } from './waitAtMost';

/** Simulates the time in another app, in milliseconds. Timers that were due in the meantime run afterwards. */
const stopTimersFor = async (time: number) => {
  (setTimeout as unknown as { clock: { jump: (time: number) => void } }).clock.jump(time);
  await jest.advanceTimersByTimeAsync(0);
};

beforeEach(() => jest.useFakeTimers());

test('a response that has arrived while the guest was in another app is used', async () => {
  const response = Promise.withResolvers<string>();
  const result = waitAtMost(response.promise, requiredTimeout);
  await stopTimersFor(60_000);
  response.resolve('the menu');
  expect(await result).toBe('the menu');
});

test('the guest continues without a response after exactly two seconds', async () => {
  const onEnd = jest.fn();
  void waitAtMost(new Promise(() => {})).then(onEnd);
  await jest.advanceTimersByTimeAsync(1999);
  expect(onEnd).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onEnd).toHaveBeenCalledWith(undefined);
});
