import { stopTimersFor } from '@/platform/stopTimersFor.fixture';
import { requiredTimeout, waitAtMost } from './waitAtMost';

beforeEach(() => jest.useFakeTimers());

test('a response that has arrived while the guest was in another app is used', async () => {
  const response = Promise.withResolvers<string>();
  const result = waitAtMost(response.promise, requiredTimeout);
  stopTimersFor(60_000);
  await jest.advanceTimersByTimeAsync(0);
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
