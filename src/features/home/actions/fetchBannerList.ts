import { ApiEndpoints } from '@/api/endpoints';
import { getPrefetched } from '@/api/prefetch';
import { untilAnswered } from '@/api/untilAnswered';
import type { OutletBanner } from '@/constants/records/offer';
import { requiredTimeout } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { bannersOf } from '../rules/bannersOf';

const askForBanners = untilAnswered();
let outletOfBanners: number | undefined;
const noBanners = bannersOf([], undefined);

/** Gets the banners of the selected outlet. They are sorted for the ordering mode that is selected when they arrive. */
export const fetchBannerList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return;
  // Another outlet's banners leave the page at once: the answer may never come. Until it does, there are no lists.
  if (outletId !== outletOfBanners) dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', {}));
  outletOfBanners = outletId;
  dispatch(actionDispatcher('FETCH_BANNER_LIST_START', true));
  const ask = () => getPrefetched<{ banners?: OutletBanner[] }>(ApiEndpoints.fetch_offer_banners(outletId));
  // Their room on the page is not kept for ever.
  const reply = await askForBanners(ask, { patience: requiredTimeout });
  // Whoever has moved on to another outlet has asked for its banners as well.
  if (!reply) return;
  let banners = noBanners;
  try {
    banners = bannersOf((reply.data?.banners ?? []).filter(Boolean), selectSelectedOrderingMode(getState()));
  } catch {
    // An answer that makes no sense is a page without banners.
  }
  dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', banners));
};
