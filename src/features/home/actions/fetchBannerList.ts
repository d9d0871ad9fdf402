import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletBanner } from '@/constants/records/offer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectOrderingModeTabs, selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { bannersOf } from '../rules/bannersOf';

let latestFetch = 0;

/** Gets the banners of the selected outlet. They are sorted for the ordering mode that is selected when they arrive. */
export const fetchBannerList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectSelectedOutlet(getState())?.outlet_id;
  if (!outletId) return;
  const fetch = (latestFetch += 1);
  dispatch(actionDispatcher(ActionTypes.FETCH_BANNER_LIST_START, true));
  const { data } = await appGetRequest<{ banners?: OutletBanner[] }>(ApiEndpoints.fetch_offer_banners(outletId));
  // Whoever has moved on to another outlet has asked for its banners as well.
  if (fetch !== latestFetch) return;
  const outletBanners = (data?.banners ?? []).filter(Boolean);
  const mode = selectOrderingModeTabs(getState())[selectSelectedModeKey(getState())];
  const lists = { ...bannersOf(outletBanners, mode), outletBanners };
  dispatch(actionDispatcher(ActionTypes.FETCH_BANNER_LIST_COMPLETE, lists));
};
