import { newestRun } from '@/api/newestRun';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import type { OfferDisplaySetting } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { queryOutletOffers } from './queryOutletOffers';
import { getVoucherDetail } from './voucherPasses';

interface Query {
  display_settings: OfferDisplaySetting;
  /** Only returns the vouchers of this pass. */
  membership_id?: ServerId;
}

const startRun = newestRun();

/**
 * Loads the vouchers of a pass. If the request fails, the list is empty. Resolves to false if the server didn't answer.
 */
export const fetchVoucherList =
  (query: Query): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outletId = selectOutletId(getState());
    if (!outletId) return true;
    const isNewest = startRun();
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_START'));
    const { all, inMode, isAnswered } = await dispatch(queryOutletOffers(outletId, query));
    if (!isNewest()) return true;
    const lists = { orderingModeWiseData: inMode, allVouchers: all, membershipId: query.membership_id };
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', lists));
    return isAnswered;
  };

const selectPassForSale = (state: RootState) => state.offerState.getVoucherDetail?.membership;

/**
 * Loads the vouchers of the pass that is for sale. Loads that pass first if necessary, because a link can open the list
 * directly.
 */
export const fetchVouchersForSale = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectPassForSale(getState())) await dispatch(getVoucherDetail());
  const pass = selectPassForSale(getState());
  if (pass?.id !== undefined)
    return dispatch(fetchVoucherList({ display_settings: DISPLAY_IN_OFFERS_TAB, membership_id: pass.id }));

  // The empty id matches no pass, so the guest's own vouchers are reloaded when they go back.
  const noVouchers = { orderingModeWiseData: [], allVouchers: [], membershipId: '' };
  dispatch(actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', noVouchers));
  // `null` means that no pass is for sale, `undefined` that the server hasn't answered.
  return pass === null;
};
