import type { OrderingModeTab } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { offersInMode } from '../rules/offersInMode';

interface Choice {
  activeTab: Pick<OrderingModeTab, 'orderingModeId'>;
}

// Both begin and end in one go: a screen that draws in between would take the list for one that is still on its way.

/** Shows the offers of another ordering mode, without asking the server. */
export const filterOffers =
  ({ activeTab }: Choice): AppThunk =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_START', undefined));
    const { allOffers } = getState().offerState;
    const orderingModeWiseData = offersInMode(allOffers, activeTab.orderingModeId);
    dispatch(actionDispatcher('FETCH_OFFERS_LIST_COMPLETE', { orderingModeWiseData, allOffers }));
  };

/** The same for the vouchers of a pass. */
export const filterVouchers =
  ({ activeTab }: Choice): AppThunk =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_START'));
    const { allVouchers } = getState().offerState;
    const orderingModeWiseData = offersInMode(allVouchers, activeTab.orderingModeId);
    dispatch(actionDispatcher('FETCH_VOUCHER_LIST_COMPLETE', { orderingModeWiseData, allVouchers }));
  };
