import { sortBy } from 'es-toolkit/array/sortBy';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { serverNow } from '@/platform/serverClock';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { isNews, lastStepAt } from '../rules/isNews';

/** Home says nothing more of an order: the guest has dealt with it. */
export const forgetEnd =
  (orderId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const others = getState().orderState.endedOrders.filter(({ order_id }) => !isSameId(order_id, orderId));
    dispatch(actionDispatcher('UPDATE_ENDED_ORDERS', others));
  };

/** Home tells how an order has ended, and asks how it was. */
export const tellOfEnd =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    dispatch(forgetEnd(order.order_id));
    if (!isNews(order, serverNow())) return;
    const orders = sortBy([...getState().orderState.endedOrders, order], [(each) => -lastStepAt(each)]);
    dispatch(actionDispatcher('UPDATE_ENDED_ORDERS', orders));
  };
