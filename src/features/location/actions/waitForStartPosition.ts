import { delay } from 'es-toolkit/promise/delay';
import { emptyProbe, locationRef, type PositionProbe, watchIdRef } from '@/shell/launchRefs';

const longestWait = 8000;
const timeBetweenLooks = 50;

/** A refusal is an answer too: no position follows it. */
const isAnswered = ({ isLocationFetchingDone, permissionStatus }: PositionProbe) =>
  isLocationFetchingDone || !['', 'granted'].includes(permissionStatus);

/** What the start has found out about the guest's position so far. */
export const startPosition = () => locationRef.current ?? emptyProbe;

/** The same once there is an answer. After eight seconds the search counts as failed. */
export const waitForStartPosition = async () => {
  const end = Date.now() + longestWait;
  while (!isAnswered(startPosition()) && Date.now() < end) await delay(timeBetweenLooks);
  if (!isAnswered(startPosition())) watchIdRef.current?.();
  return startPosition();
};
