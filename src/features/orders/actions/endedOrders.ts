import { sortBy } from 'es-toolkit/array/sortBy';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { serverNow } from '@/platform/serverClock';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { lastStepAt, shouldShowEndedOrder } from '../rules/shouldShowEndedOrder';

/** Stops showing an ended order on home. */
export const removeEndedOrder =
  (orderId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const others = getState().orderState.endedOrders.filter(({ order_id }) => !isSameId(order_id, orderId));
    dispatch(actionDispatcher('UPDATE_ENDED_ORDERS', others));
  };

/** Shows on home how an order has ended, if `shouldShowEndedOrder` allows it. */
export const addEndedOrder =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    dispatch(removeEndedOrder(order.order_id));
    if (!shouldShowEndedOrder(order, serverNow())) return;
    const orders = sortBy([...getState().orderState.endedOrders, order], [(each) => -lastStepAt(each)]);
    dispatch(actionDispatcher('UPDATE_ENDED_ORDERS', orders));
  };
