import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

export interface PlaceDetail {
  geometry: { lat: number; lng: number };
}

/** Resolves to the position of a search result, or to `false` if the request fails. */
export const getPlaceLatitudeLongitudeFromPlaceId =
  (query: { place_id: string }): AppThunk<Promise<PlaceDetail | false>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('FETCH_SEARCHED_ADDRESS_LAT_LONG_START'));
    const { data } = await appGetRequest<{ address?: Partial<PlaceDetail> }>(
      ApiEndpoints.fetch_Latitude_longitude_from_place_id,
      query,
    );
    dispatch(actionDispatcher('FETCH_SEARCHED_ADDRESS_LAT_LONG_COMPLETE'));
    const { geometry } = data?.address ?? {};
    return geometry ? { ...data?.address, geometry } : false;
  };
