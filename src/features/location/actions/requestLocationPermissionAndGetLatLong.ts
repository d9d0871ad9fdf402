import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { type Coordinates, coordinatesOf, requestPosition } from './positionReads';
import { storeFix } from './storePoint';

/**
 * Asks for the phone's position and makes it the guest's point, without names. Null: not found. Nothing: not allowed.
 * That can take half a minute: `isWanted` says whether the guest still waits for it then.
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
    dispatch(storeFix(isWanted() ? answer.latLong : null, before));
    return coordinatesOf(answer);
  };
