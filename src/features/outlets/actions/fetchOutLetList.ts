import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { getPrefetched, prefetch } from '@/api/prefetch';
import { retryIfOutdated } from '@/api/retryIfOutdated';
import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';

export interface OutletListQuery {
  /** If set, the response is sorted by distance from this point, and contains the distances. */
  userLatLong?: LatLong | null;
  limit?: number;
}

const paramsOf = ({ userLatLong, limit }: OutletListQuery) => ({
  latitude: userLatLong?.latitude,
  longitude: userLatLong?.longitude,
  limit,
});

export const prefetchOutlets = (query: OutletListQuery) => prefetch(ApiEndpoints.fetch_outlet_list, paramsOf(query));

/** Repeats the request if the language changes in the meantime, so that home doesn't show names in the old language. */
export const queryOutlets = (query: OutletListQuery) =>
  retryIfOutdated(store.getState, () =>
    getPrefetched<{ outlets?: Outlet[] | null }>(ApiEndpoints.fetch_outlet_list, paramsOf(query)),
  );

/** Like `queryOutlets`, but for a single outlet. */
export const queryOutlet = (outletId: number) =>
  retryIfOutdated(store.getState, () =>
    appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId)),
  );

/** Updates the list of outlets without changing the selected one. If the request fails, the current list stays. */
export const fetchOutLetList =
  (query: OutletListQuery = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
    const { data } = await queryOutlets(query);
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', data?.outlets));
  };
