import { debounce } from 'es-toolkit/function/debounce';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { fetchCurrentLocationNameByLatLong, type PointToName } from './fetchCurrentLocationNameByLatLong';
import { setGuestPoint } from './setGuestPoint';

/** The latest point whose names have been requested. */
let pendingPoint: PointToName | null = null;

/** How long the point has to stay the same before its names are fetched, in milliseconds. */
const namingDelay = 2000;

/** Waits until the map has stopped moving, so that only the names of the last point are fetched. */
const fetchNamesLater = debounce(async (dispatch: AppDispatch, point: PointToName) => {
  await dispatch(fetchCurrentLocationNameByLatLong(point));
  if (pendingPoint === point) pendingPoint = null;
}, namingDelay);

/**
 * Sets the guest's point and fetches its names. They count as loading immediately, even though the request is sent two
 * seconds later.
 */
export const updateReducerLocationData =
  (point: PointToName): AppThunk =>
  (dispatch, getState) => {
    const { userLatLong, currentLocation, region, city, state, country } = getState().locationState;
    const areNamesKnown = isSamePoint(point, userLatLong) && Boolean(currentLocation && region);
    if (areNamesKnown && !point.forceRefresh) {
      // Only ends the loading state, because the names stay the same.
      const names = { currentLocation, region, city, state, country };
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
      return;
    }
    dispatch(setGuestPoint(point));
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_START'));
    // The names are already being fetched. Starting again would delay or repeat the request.
    if (isSamePoint(point, pendingPoint) && !point.forceRefresh) return;
    pendingPoint = point;
    fetchNamesLater(dispatch, point);
  };
