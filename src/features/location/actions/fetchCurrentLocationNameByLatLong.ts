import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { ApiResult } from '@/api/results';
import type { LatLong, RecentLocation } from '@/constants/records/address';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { type GeocodingReply, readPlaceNames } from '../rules/readPlaceNames';
import { emptyPlaceNames } from './setGuestPoint';

/** All fields are sent to the server. `from` says which part of the app needs the address. */
export interface PointToName extends LatLong {
  latitudeDelta?: number;
  longitudeDelta?: number;
  from?: string;
  /** Looks the address up again even if it is known. */
  forceRefresh?: boolean;
}

const isRateLimited = ({ statusCode, error }: ApiResult) => statusCode === 429 || Boolean(error?.data?.errors?.token);

/**
 * Guests can confirm a location on the map before its address has loaded. The list of recent places hides such a
 * location until this function adds the address.
 */
const nameConfirmedPoint =
  (point: LatLong, names: Pick<RecentLocation, 'region' | 'location_name'>): AppThunk =>
  (dispatch, getState) => {
    const { deliveryAddressList } = getState().applicationState;
    const isUnnamed = (place: RecentLocation) => !place.region && isSamePoint(place, point);
    if (!deliveryAddressList.some(isUnnamed)) return;
    const places = deliveryAddressList.map((place) => (isUnnamed(place) ? { ...place, ...names } : place));
    dispatch(actionDispatcher('SET_SELECTED_ADDRESS_TO_DELIVERY_ADDRESS_LIST', places));
  };

/**
 * Looks up the address of the guest's location. If the guest chooses another location in the meantime, only the list of
 * recent places is updated.
 */
export const fetchCurrentLocationNameByLatLong =
  (point: PointToName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = () => isSamePoint(point, selectUserLatLong(getState()));
    // The guest may have chosen another location in the two seconds before this request.
    if (!isCurrent()) return;
    // Hardly anyone orders exactly at the equator, so a 0 means that a position got lost.
    if (!point.latitude) {
      const { permissionStatus } = locationRef.current ?? {};
      report('fetchCurrentLocationNameByLatLong', 'Latitude 0', { from: point.from, permissionStatus });
    }

    const reply = await appGetRequest<{ address?: GeocodingReply }>(ApiEndpoints.fetch_address_from_lat_long, point);
    const names = readPlaceNames(reply.data?.address);
    if (names) dispatch(nameConfirmedPoint(point, { region: names.region, location_name: names.currentLocation }));
    if (!isCurrent()) return;
    if (!names) {
      const failure = { isLocationError: true, isUserExceededApiRateLimit: isRateLimited(reply) };
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_ERROR', failure));
    }
    // Needed after an error, too, because only this action ends the loading state.
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names ?? emptyPlaceNames));
  };
