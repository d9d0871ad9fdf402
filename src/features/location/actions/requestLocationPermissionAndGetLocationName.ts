import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { type Coordinates, coordinatesOf, requestPosition } from './positionReads';
import { noNames } from './storePoint';
import { updateReducerLocationData } from './updateReducerLocationData';

const from = 'requestLocationPermissionAndGetLocationName';

/**
 * Asks for the phone's position, makes it the guest's point and has it named. Null: not found. Nothing: not allowed.
 * A point that the guest has chosen in the meantime stays, and so does the present one when `isWanted` says no by then.
 */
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
      // Ends the loading state, at once or with the names that the point still lacks.
      dispatch(updateReducerLocationData(point));
    } else {
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', noNames));
    }
    return coords;
  };
