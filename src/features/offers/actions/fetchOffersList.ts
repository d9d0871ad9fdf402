import { newestRun } from '@/api/newestRun';
import type { OfferPlace } from '@/constants/records/offer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOfferRecords } from './fetchOfferRecords';

const runs = { display_in_cart_tab: newestRun(), display_in_offers_tab: newestRun() };

/** Loads the offers that the outlet shows at a place of the app. A failure leaves none. Resolves to whether the server has answered. */
export const fetchOffersList =
  ({ display_settings }: { display_settings: OfferPlace }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outletId = selectOutletId(getState());
    if (!outletId) return true;
    const isNewest = runs[display_settings]();
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_START', display_settings));
    const { all, inMode, isTold } = await dispatch(fetchOfferRecords(outletId, { display_settings }));
    if (!isNewest()) return true;
    const lists = { orderingModeWiseData: inMode, allOffers: all, place: display_settings };
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_COMPLETE', lists));
    return isTold;
  };
