import type { OrderRecord } from '@/constants/records/order';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { isBehindAnother } from '../selectors/isBehindAnother';
import { setOrderChargesAndAmount } from './setOrderChargesAndAmount';

/** Makes an order the one on the tracking screen, with its bill, unless the guest is looking at another one there. */
export const showOrder =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    if (isBehindAnother(getState(), order.order_id)) return;
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(setOrderChargesAndAmount(order));
  };
