import type { OfferPlace } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOfferRecords } from './fetchOfferRecords';
import { newestRun } from './newestRun';

interface Question {
  display_settings: OfferPlace;
  /** The pass whose vouchers are wanted. */
  membership_id?: ServerId;
}

const startRun = newestRun();

/** Loads the vouchers that come with a pass. A failure leaves none. */
export const fetchVoucherList =
  (question: Question): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletId = selectSelectedOutlet(getState())?.outlet_id;
    if (!outletId) return;
    const isNewest = startRun();
    dispatch(actionDispatcher(ActionTypes.FETCH_VOUCHER_LIST_START));
    const { all, inMode } = await dispatch(fetchOfferRecords(outletId, question));
    if (!isNewest()) return;
    const lists = { orderingModeWiseData: inMode, allVouchers: all, membershipId: question.membership_id };
    dispatch(actionDispatcher(ActionTypes.FETCH_VOUCHER_LIST_COMPLETE, lists));
  };
