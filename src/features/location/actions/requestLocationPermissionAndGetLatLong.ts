import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { coordinatesOf, type FoundCoordinates, requestPosition } from './positionReads';
import { applyPositionFix } from './setGuestPoint';

/**
 * Asks for the location permission and sets the guest's location to the phone's position. Reading it can take half a
 * minute. If `isWanted` returns false by then, the guest's location doesn't change.
 */
export const requestLocationPermissionAndGetLatLong =
  (isWanted = () => true): AppThunk<Promise<FoundCoordinates>> =>
  async (dispatch, getState) => {
    const pointBefore = selectUserLatLong(getState());
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_START'));
    const probe = await dispatch(
      requestPosition(
        { isAccurate: true, timeLimit: 30_000, maximumAge: 500, switchOnDialog: 'offer' },
        'requestLocationPermissionAndGetLatLong',
      ),
    );
    locationRef.current = probe;
    dispatch(applyPositionFix(isWanted() ? probe.latLong : null, pointBefore));
    return coordinatesOf(probe);
  };
