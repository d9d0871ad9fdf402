import { report } from '@/api/report';
import { shareRun } from '@/api/shareRun';
import { position } from '@/platform/position';
import type { PositionFix, PositionOptions } from '@/platform/position.types';
import type { PositionProbe } from '@/shell/launchRefs';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';

// The phone looks for one position at a time, and what the guest asks for goes before what the app looks up by itself:
// the question for the permission ends in a return to the app, which would do all that follows a second time.

const request = shareRun<PositionProbe>();
let endQuietRead = () => {};

/** Reads without asking anybody. Null: the guest asks meanwhile, or a newer read has taken over. */
export const readQuietly = (options: PositionOptions) =>
  new Promise<PositionFix | null>((resolve, reject) => {
    if (request.isRunning()) {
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

const askGuest =
  (options: PositionOptions, tag: string): AppThunk<Promise<PositionProbe>> =>
  async (dispatch, getState) => {
    const { hasLocationServiceOff } = getState().locationState;
    const permissionStatus = await position.requestPermission().catch(() => 'denied' as const);
    const isGranted = permissionStatus === 'granted';
    dispatch(setHasLocationPermission(isGranted));
    const answer = {
      permissionStatus,
      latLong: null,
      isLocationPermissionCheckDone: true,
      isLocationFetchingDone: true,
    };
    if (!isGranted || hasLocationServiceOff) return answer;

    endQuietRead();
    try {
      const latLong = await position.read(options);
      dispatch(setHasLocationServiceOff(false));
      return { ...answer, latLong };
    } catch (error) {
      dispatch(setHasLocationServiceOff(true));
      report(`${tag}:location`, error);
      return { ...answer, isLocationFetchingException: true };
    }
  };

/** Asks for the permission and reads the position. Whoever asks while the guest is being asked gets the same answer. */
export const requestPosition =
  (options: PositionOptions, tag: string): AppThunk<Promise<PositionProbe>> =>
  (dispatch) =>
    request.join(() => dispatch(askGuest(options, tag)));

export type Coordinates = PositionFix['coords'];

/** Null: the position could not be read. Nothing: it was not even tried. */
export const coordinatesOf = ({ latLong, isLocationFetchingException }: PositionProbe) =>
  latLong?.coords ?? (isLocationFetchingException ? null : undefined);
