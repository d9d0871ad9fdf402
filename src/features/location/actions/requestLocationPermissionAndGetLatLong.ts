import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { type Coordinates, coordinatesOf, requestPosition } from './positionReads';
import { applyPositionFix } from './setGuestPoint';

/**
 * Asks for the location permission and sets the guest's point to the phone's position. Resolves to `null` if reading
 * the position failed, and to `undefined` if it was never tried. Reading it can take half a minute. If `isWanted`
 * returns false by then, the guest's point doesn't change.
 */
export const requestLocationPermissionAndGetLatLong =
  (isWanted = () => true): AppThunk<Promise<Coordinates | null | undefined>> =>
  async (dispatch, getState) => {
    const before = selectUserLatLong(getState());
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_START'));
    const answer = await dispatch(
      requestPosition(
        { isAccurate: true, timeLimit: 30_000, maximumAge: 500, switchOnDialog: 'offer' },
        'requestLocationPermissionAndGetLatLong',
      ),
    );
    locationRef.current = answer;
    dispatch(applyPositionFix(isWanted() ? answer.latLong : null, before));
    return coordinatesOf(answer);
  };
