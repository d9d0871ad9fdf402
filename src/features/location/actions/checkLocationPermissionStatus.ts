import { position } from '@/platform/position';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { type Coordinates, readQuietly } from './positionReads';

/**
 * What the phone tells by now, for a guest who returns from its settings. False: it may not tell, or was never asked to.
 * Null: no position, or the guest is just being asked for it, and whoever asks goes on with the answer.
 */
export const checkLocationPermissionStatus =
  (): AppThunk<Promise<Coordinates | null | false>> => async (dispatch, getState) => {
    if (selectHasLocationPermission(getState()) === undefined) return false;
    const permission = await position.permission().catch(() => 'denied' as const);
    dispatch(setHasLocationPermission(permission === 'granted'));
    if (permission !== 'granted') return false;
    try {
      const fix = await readQuietly({ isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'never' });
      if (!fix) return null;
      dispatch(setHasLocationServiceOff(false));
      return fix.coords;
    } catch {
      dispatch(setHasLocationServiceOff(true));
      return null;
    }
  };
