import { report } from '@/api/report';
import { shareRun } from '@/api/shareRun';
import { position } from '@/platform/position';
import type { PositionFix, PositionOptions } from '@/platform/position.types';
import type { PositionProbe } from '@/shell/launchRefs';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';

export type Coordinates = PositionFix['coords'];

/** `null` if reading the position failed, `undefined` if it was never tried. Callers treat both alike. */
export type FoundCoordinates = Coordinates | null | undefined;

// Only one read of the phone's position runs at a time, and one that the guest has requested takes precedence. When the
// guest answers the phone's permission dialog, the app becomes active again, and screens check the position at that
// moment. Without this rule, they would handle the same position twice.

const requestedRead = shareRun<PositionProbe>();
let endQuietRead = () => {};

/**
 * Reads the position without asking for the permission. Resolves to `null` if the guest has requested the position
 * themselves, or if a newer read has taken over.
 */
export const readQuietly = (options: PositionOptions) =>
  new Promise<PositionFix | null>((resolve, reject) => {
    if (requestedRead.isRunning()) {
      resolve(null);
      return;
    }
    endQuietRead();
    const stop = position.watch(options, resolve, reject);
    endQuietRead = () => {
      stop();
      resolve(null);
    };
  });

const askAndRead =
  (options: PositionOptions, tag: string): AppThunk<Promise<PositionProbe>> =>
  async (dispatch, getState) => {
    const { hasLocationServiceOff } = getState().locationState;
    const permissionStatus = await position.requestPermission().catch(() => 'denied' as const);
    const isGranted = permissionStatus === 'granted';
    dispatch(setHasLocationPermission(isGranted));
    const probe = {
      permissionStatus,
      latLong: null,
      isLocationPermissionCheckDone: true,
      isLocationFetchingDone: true,
    };
    // After a failed read, don't try again until the position has been read in the background.
    if (!isGranted || hasLocationServiceOff) return probe;

    endQuietRead();
    try {
      const latLong = await position.read(options);
      dispatch(setHasLocationServiceOff(false));
      return { ...probe, latLong };
    } catch (error) {
      dispatch(setHasLocationServiceOff(true));
      report(`${tag}:location`, error);
      return { ...probe, isLocationFetchingException: true };
    }
  };

/**
 * Asks for the permission and, unless the last attempt failed, reads the position. Simultaneous calls share one
 * request, so that the guest is asked only once.
 */
export const requestPosition =
  (options: PositionOptions, tag: string): AppThunk<Promise<PositionProbe>> =>
  (dispatch) =>
    requestedRead.join(() => dispatch(askAndRead(options, tag)));

export const coordinatesOf = ({ latLong, isLocationFetchingException }: PositionProbe): FoundCoordinates =>
  latLong?.coords ?? (isLocationFetchingException ? null : undefined);
