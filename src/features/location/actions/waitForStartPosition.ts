import { delay } from 'es-toolkit/promise/delay';
import { locationRef, type PositionProbe, watchIdRef } from '@/shell/launchRefs';

const longestWait = 8000;
const timeBetweenLooks = 50;

/** A refusal is an answer too: no position follows it. */
const isAnswered = (probe: PositionProbe | undefined) =>
  Boolean(
    probe?.isLocationFetchingDone ||
    probe?.latLong ||
    (probe?.permissionStatus && probe.permissionStatus !== 'granted'),
  );

/** What the start has found out about the guest's position so far. */
export const startPosition = (): PositionProbe =>
  locationRef.current ?? {
    permissionStatus: '',
    latLong: null,
    isLocationPermissionCheckDone: false,
    isLocationFetchingDone: false,
  };

/** The same once there is an answer. After eight seconds the search counts as failed. */
export const waitForStartPosition = async () => {
  const end = Date.now() + longestWait;
  while (!isAnswered(locationRef.current) && Date.now() < end) await delay(timeBetweenLooks);
  if (!isAnswered(locationRef.current)) watchIdRef.current?.();
  return startPosition();
};
