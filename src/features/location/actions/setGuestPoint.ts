import type { LatLong } from '@/constants/records/address';
import type { PositionFix } from '@/platform/position.types';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';

export const emptyPlaceNames = { currentLocation: '', region: '', city: '', state: '', country: '' };

/**
 * Sets the guest's location. If it has changed, also clears the address, so that the new location isn't shown or saved
 * with the old one.
 */
export const setGuestPoint =
  (point: LatLong | null): AppThunk =>
  (dispatch, getState) => {
    if (!isSamePoint(point, selectUserLatLong(getState()))) {
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', emptyPlaceNames));
    }
    // Copy the fields one by one, because spreading a browser's position returns an empty object.
    const place = point && { latitude: point.latitude, longitude: point.longitude };
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', place));
  };

/**
 * Sets the guest's location to the phone's position, unless the guest has chosen another location since `pointBefore`
 * was read.
 */
export const applyPositionFix =
  (fix: PositionFix | null, pointBefore: LatLong | null): AppThunk =>
  (dispatch, getState) => {
    const currentPoint = selectUserLatLong(getState());
    const hasChosenAnother = currentPoint && !isSamePoint(currentPoint, pointBefore);
    // Setting the current location again ends the loading state.
    dispatch(setGuestPoint(fix && !hasChosenAnother ? fix.coords : currentPoint));
  };
