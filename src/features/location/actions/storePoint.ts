import type { LatLong } from '@/constants/records/address';
import type { PositionFix } from '@/platform/position.types';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';

export const noNames = { currentLocation: '', region: '', city: '', state: '', country: '' };

/** A new point begins without names, so that nothing is ever saved or shown under those of another place. */
export const storePoint =
  (point: LatLong | null): AppThunk =>
  (dispatch, getState) => {
    if (!isSamePoint(point, selectUserLatLong(getState()))) {
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', noNames));
    }
    // A browser's position is no plain record: whoever copied it would have an empty one.
    const place = point && { latitude: point.latitude, longitude: point.longitude };
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', place));
  };

/** Takes the phone's position, if there is one and the guest has chosen no other point since `before`. */
export const storeFix =
  (fix: PositionFix | null, before: LatLong | null): AppThunk =>
  (dispatch, getState) => {
    const point = selectUserLatLong(getState());
    const isWanted = fix && (!point || isSamePoint(point, before));
    dispatch(storePoint(isWanted ? fix.coords : point));
  };
