import { newestRun } from '@/api/newestRun';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import type { OfferPlace } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOfferRecords } from './fetchOfferRecords';
import { getVoucherDetail } from './voucherPasses';

interface Question {
  display_settings: OfferPlace;
  /** The pass whose vouchers are wanted. */
  membership_id?: ServerId;
}

const startRun = newestRun();

/** Loads the vouchers that come with a pass. A failure leaves none. Resolves to whether the server has answered. */
export const fetchVoucherList =
  (question: Question): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outletId = selectOutletId(getState());
    if (!outletId) return true;
    const isNewest = startRun();
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_START'));
    const { all, inMode, isTold } = await dispatch(fetchOfferRecords(outletId, question));
    if (!isNewest()) return true;
    const lists = { orderingModeWiseData: inMode, allVouchers: all, membershipId: question.membership_id };
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', lists));
    return isTold;
  };

/** The vouchers of the pass on sale. Whoever comes by a link has not seen the pass itself yet. */
export const fetchVouchersOnSale = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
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
