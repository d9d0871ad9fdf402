import { newestRun } from '@/api/newestRun';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import type { OfferDisplaySetting } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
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

/**
 * Loads the vouchers of the pass that is for sale. Loads that pass first if necessary, because a link can open the list
 * directly.
 */
export const fetchVouchersForSale = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const pass = () => getState().offerState.getVoucherDetail?.membership;
  if (!pass()) await dispatch(getVoucherDetail());
  const membership_id = pass()?.id;
  if (membership_id !== undefined)
    return dispatch(fetchVoucherList({ display_settings: DISPLAY_IN_OFFERS_TAB, membership_id }));
  dispatch(
    actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', {
      orderingModeWiseData: [],
      allVouchers: [],
      membershipId: '',
    }),
  );
  return pass() === null;
};
