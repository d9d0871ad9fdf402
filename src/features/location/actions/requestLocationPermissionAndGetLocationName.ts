import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { coordinatesOf, type FoundCoordinates, requestPosition } from './positionReads';
import { emptyPlaceNames } from './setGuestPoint';
import { updateReducerLocationData } from './updateReducerLocationData';

const from = 'requestLocationPermissionAndGetLocationName';

/** Like `requestLocationPermissionAndGetLatLong`, but also looks up the address. */
export const requestLocationPermissionAndGetLocationName =
  (isWanted = () => true): AppThunk<Promise<FoundCoordinates>> =>
  async (dispatch, getState) => {
    const pointBefore = selectUserLatLong(getState());
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_START'));
    const probe = await dispatch(
      requestPosition({ isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'offerAndTry' }, from),
    );
    const coords = coordinatesOf(probe);
    const currentPoint = selectUserLatLong(getState());
    if (coords && isWanted() && isSamePoint(currentPoint, pointBefore)) {
      dispatch(updateReducerLocationData({ latitude: coords.latitude, longitude: coords.longitude, from }));
    } else if (currentPoint) {
      // Ends the loading state, but looks the address up first if it isn't known yet.
      dispatch(updateReducerLocationData(currentPoint));
    } else {
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', emptyPlaceNames));
    }
    return coords;
  };
