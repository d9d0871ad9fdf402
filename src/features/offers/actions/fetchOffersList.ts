import { newestRun } from '@/api/newestRun';
import type { OfferDisplaySetting } from '@/constants/records/offer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { queryOutletOffers } from './queryOutletOffers';

const startRun = { display_in_cart_tab: newestRun(), display_in_offers_tab: newestRun() };

/**
 * Loads the outlet's offers for the offers tab or for the cart's coupon list. If the request fails, the list is empty.
 * Resolves to false if the server didn't answer.
 */
export const fetchOffersList =
  ({ display_settings }: { display_settings: OfferDisplaySetting }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outletId = selectOutletId(getState());
    if (!outletId) return true;
    const isNewest = startRun[display_settings]();
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_START', display_settings));
    const { all, inMode, isAnswered } = await dispatch(queryOutletOffers(outletId, { display_settings }));
    if (!isNewest()) return true;
    const lists = { orderingModeWiseData: inMode, allOffers: all, place: display_settings };
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_COMPLETE', lists));
    return isAnswered;
  };
