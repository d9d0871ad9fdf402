import { appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { prefetch, getPrefetched } from '@/api/prefetch';
import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';

export interface OutletListQuery {
  /** The nearest to this point come first, each with its distance. */
  userLatLong?: LatLong | null;
  limit?: number;
}

const paramsOf = ({ userLatLong, limit }: OutletListQuery) => ({
  latitude: userLatLong?.latitude,
  longitude: userLatLong?.longitude,
  limit,
});

export const prefetchOutlets = (query: OutletListQuery) => prefetch(ApiEndpoints.fetch_outlet_list, paramsOf(query));

/** In the language that the app has by then: a late answer would put the one before back on home. */
export const requestOutlets = (query: OutletListQuery) =>
  currentReply(store.getState, () =>
    getPrefetched<{ outlets?: Outlet[] | null }>(ApiEndpoints.fetch_outlet_list, paramsOf(query)),
  );

/** One of them, by the same rule. */
export const requestOutlet = (outletId: number) =>
  currentReply(store.getState, () =>
    appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId)),
  );

/** The restaurant's outlets, to be listed: the selected one stays. A failure keeps the list that is held. */
export const fetchOutLetList =
  (query: OutletListQuery = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
    const { data } = await requestOutlets(query);
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', data?.outlets));
  };
