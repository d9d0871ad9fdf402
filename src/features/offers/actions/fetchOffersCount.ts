import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnsweredOrReplaced } from '@/api/untilAnsweredOrReplaced';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { OffersCountEntry } from '@/store/slices/application/outletFields';
import { selectOrderingModeTabs, selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

interface OffersCount {
  /** If missing, the app assumes that there are offers. */
  ordering_mode_wise_offer_count?: OffersCountEntry[] | null;
  memberships?: unknown[] | null;
}

/** Returns true if any of the outlet's ordering modes has an offer, or if the server hasn't sent the offer counts. */
export const filterOffersCount = ({
  getState,
  orderingModeWiseOffersCount,
}: {
  getState: () => RootState;
  orderingModeWiseOffersCount?: OffersCountEntry[] | null;
}) => {
  if (!orderingModeWiseOffersCount) return true;
  const modeIds = Object.values(selectOrderingModeTabs(getState())).map(({ orderingModeId }) => String(orderingModeId));
  return orderingModeWiseOffersCount.some(
    ({ ordering_mode_id, offer_count }) => modeIds.includes(String(ordering_mode_id)) && Number(offer_count) !== 0,
  );
};

const queryUntilAnsweredOrReplaced = untilAnsweredOrReplaced();

/** Checks whether the selected outlet has any offers or vouchers to show. */
export const fetchOffersCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return;
  dispatch(actionDispatcher('FETCH_OFFERS_COUNT_START'));
  const reply = await queryUntilAnsweredOrReplaced(() =>
    appGetRequest<OffersCount>(ApiEndpoints.get_offers_count(outletId)),
  );
  // A newer request has replaced this one, for example because the guest has switched outlets.
  if (!reply) return;
  if (!reply.success) {
    // `false` means that the count couldn't be loaded.
    dispatch(actionDispatcher('FETCH_OFFERS_COUNT_COMPLETE', false));
    return;
  }
  const { ordering_mode_wise_offer_count: orderingModeWiseOffersCount, memberships } = reply.data;
  dispatch(
    actionDispatcher('FETCH_OFFERS_COUNT_COMPLETE', {
      isVisibleOffersTab: filterOffersCount({ getState, orderingModeWiseOffersCount }),
      isVisibleVouchers: Boolean(memberships?.length),
      orderingModeWiseOffersCount,
    }),
  );
};
