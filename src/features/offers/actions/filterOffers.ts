import type { OrderingModeTab } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { offersInMode } from '../rules/offersInMode';

interface Choice {
  activeTab: Pick<OrderingModeTab, 'orderingModeId'>;
}

// Both functions dispatch `…_START` and `…_COMPLETE` without waiting in between, so that screens don't show a skeleton.

/** Shows the offers for another ordering mode, without a new request. */
export const filterOffers =
  ({ activeTab }: Choice): AppThunk =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_START', undefined));
    const { allOffers } = getState().offerState;
    const orderingModeWiseData = offersInMode(allOffers, activeTab.orderingModeId);
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_COMPLETE', { orderingModeWiseData, allOffers }));
  };

/** Shows the vouchers for another ordering mode, without a new request. */
export const filterVouchers =
  ({ activeTab }: Choice): AppThunk =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_START'));
    const { allVouchers } = getState().offerState;
    const orderingModeWiseData = offersInMode(allVouchers, activeTab.orderingModeId);
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', { orderingModeWiseData, allVouchers }));
  };
