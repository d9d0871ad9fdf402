import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import type { OfferState } from '@/store/slices/offerState';
import type { AppThunk } from '@/store/thunk';

type Reply<Field extends 'voucherCustomerDetail' | 'getVoucherDetail'> = NonNullable<OfferState[Field]>;

const startOwnedRun = newestRun();
const startSaleRun = newestRun();

/** Loads the pass that the guest owns. */
export const fetchVoucherDetail = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isNewest = startOwnedRun();
  dispatch(actionDispatcher(ActionTypes.FETCH_VOUCHER_CUSTOMER_DETAIL_START));
  const { data } = await appGetRequest<Reply<'voucherCustomerDetail'>>(ApiEndpoints.get_voucher_customer_detail);
  if (isNewest()) dispatch(actionDispatcher(ActionTypes.FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED, data ?? {}));
};

/** Loads the pass on sale. */
export const getVoucherDetail = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isNewest = startSaleRun();
  dispatch(actionDispatcher(ActionTypes.GET_VOUCHER_CUSTOMER_DETAIL_START));
  const { data } = await appGetRequest<Reply<'getVoucherDetail'>>(ApiEndpoints.get_membership);
  if (isNewest()) dispatch(actionDispatcher(ActionTypes.GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED, data ?? {}));
};
