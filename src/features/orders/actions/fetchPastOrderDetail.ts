import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isBehindAnother } from '../rules/isBehindAnother';
import { requestOrder } from './requestOrder';
import { setOrderChargesAndAmount } from './setOrderChargesAndAmount';

/** Makes an order that has ended the one that is shown. Nobody follows it any more. */
export const fetchPastOrderDetail =
  (orderId: ServerId | null | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fail = () => void dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
    if (!orderId) return fail();

    const authToken = selectAuthToken(getState());
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    const order = await requestOrder(orderId);
    if (isBehindAnother(getState(), orderId)) return;
    if (!order || selectAuthToken(getState()) !== authToken) return fail();
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(setOrderChargesAndAmount(order));
  };
