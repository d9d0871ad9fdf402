import { debounce } from 'es-toolkit/function/debounce';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { fetchCurrentLocationNameByLatLong, type PointToName } from './fetchCurrentLocationNameByLatLong';
import { storePoint } from './storePoint';

/** The point whose names are on their way. */
let awaited: PointToName | null = null;

/** A map that is being moved asks for the names of the last point alone. */
const nameLater = debounce(async (dispatch: AppDispatch, point: PointToName) => {
  await dispatch(fetchCurrentLocationNameByLatLong(point));
  if (awaited === point) awaited = null;
}, 2000);

/** Makes a point the guest's own and has it named. It counts as loading from now until the names are there. */
export const updateReducerLocationData =
  (point: PointToName): AppThunk =>
  (dispatch, getState) => {
    const { userLatLong, currentLocation, region, city, state, country } = getState().locationState;
    if (isSamePoint(point, userLatLong) && currentLocation && region && !point.forceRefresh) {
      const names = { currentLocation, region, city, state, country };
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
      return;
    }
    dispatch(storePoint(point));
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_START'));
    // Asked anew, the names would only come later, or once more after they are there.
    if (isSamePoint(point, awaited) && !point.forceRefresh) return;
    awaited = point;
    nameLater(dispatch, point);
  };
