import type { OrderRecord } from '@/constants/records/order';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { isAnotherOrderShown } from '../selectors/isAnotherOrderShown';
import { setOrderChargesAndAmount } from './setOrderChargesAndAmount';

/** Sets the order on the tracking screen, unless the guest is looking at another one there. */
export const setShownOrder =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    if (isAnotherOrderShown(getState(), order.order_id)) return;
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(setOrderChargesAndAmount(order));
  };
