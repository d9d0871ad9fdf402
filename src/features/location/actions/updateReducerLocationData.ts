import { debounce } from 'es-toolkit/function/debounce';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/isSamePoint';
import { fetchCurrentLocationNameByLatLong, type PointToName } from './fetchCurrentLocationNameByLatLong';
import { storePoint } from './storePoint';

/** A map that is being moved asks for the names of the last point alone. */
const nameLater = debounce((dispatch: AppDispatch, point: PointToName) => {
  void dispatch(fetchCurrentLocationNameByLatLong(point));
}, 2000);

/** Makes a point the guest's own and has it named. It counts as loading from now until the names are there. */
export const updateReducerLocationData =
  (point: PointToName): AppThunk =>
  (dispatch, getState) => {
    const { userLatLong, currentLocation, region, city, state, country } = getState().locationState;
    if (isSamePoint(point, userLatLong) && currentLocation && region && !point.forceRefresh) {
      const names = { currentLocation, region, city, state, country };
      dispatch(actionDispatcher(ActionTypes.FETCH_USER_ADDRESS_COMPLETE, names));
      return;
    }
    dispatch(storePoint(point));
    dispatch(actionDispatcher(ActionTypes.FETCH_USER_ADDRESS_START));
    nameLater(dispatch, point);
  };
