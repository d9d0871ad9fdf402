import type { PositionFix } from '@/platform/position.types';
import { stopTimersFor } from '@/platform/stopTimersFor.fixture';
import { emptyProbe, locationRef, watchIdRef } from '@/shell/launchRefs';
import { waitForLaunchPosition } from './waitForLaunchPosition';

const fix: PositionFix = { coords: { latitude: 23.02, longitude: 72.57, accuracy: 10 }, timestamp: 0 };

beforeEach(() => {
  jest.useFakeTimers();
  locationRef.current = { ...emptyProbe, permissionStatus: 'granted' };
  watchIdRef.current = jest.fn();
});

test('the position is used even if the phone was busy for ten seconds before it reports it', async () => {
  const result = waitForLaunchPosition();
  stopTimersFor(10_000);
  await jest.advanceTimersByTimeAsync(0);
  locationRef.current = { ...locationRef.current!, latLong: fix, isLocationFetchingDone: true };
  await jest.advanceTimersByTimeAsync(100);
  expect(watchIdRef.current).not.toHaveBeenCalled();
  expect(await result).toMatchObject({ latLong: fix });
});

test('the search for the position ends after eight seconds', async () => {
  const result = waitForLaunchPosition();
  await jest.advanceTimersByTimeAsync(7999);
  expect(watchIdRef.current).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(watchIdRef.current).toHaveBeenCalledTimes(1);
  expect(await result).toMatchObject({ latLong: null });
});
