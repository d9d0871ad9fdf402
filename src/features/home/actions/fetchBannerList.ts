import { ApiEndpoints } from '@/api/endpoints';
import { getPrefetched } from '@/api/prefetch';
import { untilAnsweredOrReplaced } from '@/api/untilAnsweredOrReplaced';
import type { OutletBanner } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { requiredTimeout } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { bannersOf } from '../rules/bannersOf';

const queryUntilAnsweredOrReplaced = untilAnsweredOrReplaced();
let bannersOutletId: number | undefined;

/** Returns no banners if the list is malformed. */
const readBanners = (banners: OutletBanner[], mode: OrderingModeTab | undefined) => {
  try {
    return bannersOf(banners.filter(Boolean), mode);
  } catch {
    return bannersOf([], undefined);
  }
};

/** Loads the outlet's banners, and shows those for the selected ordering mode. */
export const fetchBannerList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return;
  // Remove the previous outlet's banners immediately, because the response may never arrive. `{}` makes the lists
  // `undefined`, because home reserves no space for empty lists.
  if (outletId !== bannersOutletId) dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', {}));
  bannersOutletId = outletId;
  dispatch(actionDispatcher('FETCH_BANNER_LIST_START', true));
  const queryBanners = () => getPrefetched<{ banners?: OutletBanner[] }>(ApiEndpoints.fetch_offer_banners(outletId));
  // Home reserves space for the banners while they load, so don't retry forever.
  const reply = await queryUntilAnsweredOrReplaced(queryBanners, { timeout: requiredTimeout });
  // A newer call has taken over, for example because the guest has selected another outlet.
  if (!reply) return;
  const banners = readBanners(reply.data?.banners ?? [], selectSelectedOrderingMode(getState()));
  dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', banners));
};
