import { debounce } from 'es-toolkit/function/debounce';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { fetchCurrentLocationNameByLatLong, type PointToName } from './fetchCurrentLocationNameByLatLong';
import { setGuestPoint } from './setGuestPoint';

/** The location whose address is being looked up. */
let pendingPoint: PointToName | null = null;

/** How long the location has to stay the same before its address is looked up, in milliseconds. */
const namingDelay = 2000;

/** Waits until the map has stopped moving, so that only the address of the final location is looked up. */
const fetchNamesLater = debounce(async (dispatch: AppDispatch, point: PointToName) => {
  await dispatch(fetchCurrentLocationNameByLatLong(point));
  if (pendingPoint === point) pendingPoint = null;
}, namingDelay);

/**
 * Sets the guest's location and looks up its address. Shows the loading state at once, even though the request is only
 * sent two seconds later.
 */
export const updateReducerLocationData =
  (point: PointToName): AppThunk =>
  (dispatch, getState) => {
    const { userLatLong, currentLocation, region, city, state, country } = getState().locationState;
    const areNamesKnown = isSamePoint(point, userLatLong) && Boolean(currentLocation && region);
    if (areNamesKnown && !point.forceRefresh) {
      // Only ends the loading state, because the address stays the same.
      const names = { currentLocation, region, city, state, country };
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
      return;
    }
    dispatch(setGuestPoint(point));
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_START'));
    // The address is already being looked up. Starting again would delay or repeat the request.
    if (isSamePoint(point, pendingPoint) && !point.forceRefresh) return;
    pendingPoint = point;
    fetchNamesLater(dispatch, point);
  };
