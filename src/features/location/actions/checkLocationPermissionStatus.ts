import { position } from '@/platform/position';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { type Coordinates, readQuietly } from './positionReads';

/**
 * Reads the phone's position without asking for the permission, for example when the guest returns from the settings.
 * Resolves to `false` if they haven't granted the permission or were never asked for it, and to `null` if there is no
 * position or another read has taken over. Callers treat `false` and `null` alike.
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
