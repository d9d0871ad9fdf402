import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletBanner } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectOrderingModeTabs, selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { bannersOf } from '../rules/bannersOf';

const listsOf = (banners: OutletBanner[], mode?: OrderingModeTab) => {
  const outletBanners = banners.filter(Boolean);
  return { ...bannersOf(outletBanners, mode), outletBanners };
};

let latestFetch = 0;
let outletOfBanners: number | undefined;

/** Gets the banners of the selected outlet. They are sorted for the ordering mode that is selected when they arrive. */
export const fetchBannerList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectSelectedOutlet(getState())?.outlet_id;
  if (!outletId) return;
  const fetch = (latestFetch += 1);
  // Another outlet's banners leave the page at once: the answer may never come.
  if (outletId !== outletOfBanners) dispatch(actionDispatcher(ActionTypes.FETCH_BANNER_LIST_COMPLETE, listsOf([])));
  outletOfBanners = outletId;
  dispatch(actionDispatcher(ActionTypes.FETCH_BANNER_LIST_START, true));
  const { data } = await appGetRequest<{ banners?: OutletBanner[] }>(ApiEndpoints.fetch_offer_banners(outletId));
  // Whoever has moved on to another outlet has asked for its banners as well.
  if (fetch !== latestFetch) return;
  const mode = selectOrderingModeTabs(getState())[selectSelectedModeKey(getState())];
  let lists = listsOf([]);
  try {
    lists = listsOf(data?.banners ?? [], mode);
  } catch {
    // An answer that makes no sense is a page without banners.
  }
  dispatch(actionDispatcher(ActionTypes.FETCH_BANNER_LIST_COMPLETE, lists));
};
