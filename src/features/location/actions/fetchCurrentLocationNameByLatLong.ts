import { type ApiResult, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { LatLong } from '@/constants/records/address';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';
import { type GeocodingReply, readPlaceNames } from '../rules/readPlaceNames';
import { noNames } from './storePoint';

/** All of it is sent, so that the server knows where the question comes from. */
export interface PointToName extends LatLong {
  latitudeDelta?: number;
  longitudeDelta?: number;
  from?: string;
  /** Asks again although the names are known. */
  forceRefresh?: boolean;
}

const isRateLimited = ({ statusCode, error }: ApiResult) => statusCode === 429 || Boolean(error?.data?.errors?.token);

/** Asks the server what the guest's point is called. Once they have moved on, the answer no longer counts. */
export const fetchCurrentLocationNameByLatLong =
  (point: PointToName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = () => isSamePoint(point, selectUserLatLong(getState()));
    if (!isCurrent()) return;
    if (!point.latitude) {
      const { permissionStatus } = locationRef.current ?? {};
      report('fetchCurrentLocationNameByLatLong', 'Latitude 0', { from: point.from, permissionStatus });
    }

    const reply = await appGetRequest<{ address?: GeocodingReply }>(ApiEndpoints.fetch_address_from_lat_long, point);
    if (!isCurrent()) return;
    const names = readPlaceNames(reply.data?.address);
    if (!names) {
      const failure = { isLocationError: true, isUserExceededApiRateLimit: isRateLimited(reply) };
      dispatch(actionDispatcher('FETCH_USER_ADDRESS_ERROR', failure));
    }
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names ?? noNames));
  };
