import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { type Coordinates, coordinatesOf, requestPosition } from './positionReads';
import { emptyPlaceNames } from './setGuestPoint';
import { updateReducerLocationData } from './updateReducerLocationData';

const from = 'requestLocationPermissionAndGetLocationName';

/** Like `requestLocationPermissionAndGetLatLong`, but also fetches the names of the point. */
export const requestLocationPermissionAndGetLocationName =
  (isWanted = () => true): AppThunk<Promise<Coordinates | null | undefined>> =>
  async (dispatch, getState) => {
    const before = selectUserLatLong(getState());
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_START'));
    const answer = await dispatch(
      requestPosition({ isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'offerAndTry' }, from),
    );
    const coords = coordinatesOf(answer);
    const point = selectUserLatLong(getState());
    if (coords && isWanted() && isSamePoint(point, before)) {
      dispatch(updateReducerLocationData({ latitude: coords.latitude, longitude: coords.longitude, from }));
    } else if (point) {
      // Ends the loading state, or continues it if this point has no names yet.
      dispatch(updateReducerLocationData(point));
    } else {
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', emptyPlaceNames));
    }
    return coords;
  };
