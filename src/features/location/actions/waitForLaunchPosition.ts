import { delay } from 'es-toolkit/promise/delay';
import { emptyProbe, locationRef, type PositionProbe, watchIdRef } from '@/shell/launchRefs';

const searchTimeout = 8000;
const pollInterval = 50;

/**
 * Without the permission, there won't be a position to wait for. `permissionStatus` is empty until the app has checked
 * the permission.
 */
const hasEnded = ({ isLocationFetchingDone, permissionStatus }: PositionProbe) =>
  isLocationFetchingDone || !['', 'granted'].includes(permissionStatus);

/** Returns what the app knows about the phone's position. At launch, the search may still be running. */
export const getLaunchPosition = () => locationRef.current ?? emptyProbe;

/** Waits for the result of the search for the phone's position at launch. Stops the search after eight seconds. */
export const waitForLaunchPosition = async () => {
  // Count the pauses instead of reading the clock, because a phone that is busy for seconds reports the position late.
  for (let waited = 0; waited < searchTimeout && !hasEnded(getLaunchPosition()); waited += pollInterval)
    await delay(pollInterval);
  if (!hasEnded(getLaunchPosition())) watchIdRef.current?.();
  return getLaunchPosition();
};
