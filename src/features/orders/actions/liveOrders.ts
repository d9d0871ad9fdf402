import { FINE_DINE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectActiveOrders } from '@/store/slices/orderState';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { addEndedOrder } from './endedOrders';

export const dropLiveOrder =
  (orderId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const others = selectActiveOrders(getState()).filter(({ order_id }) => !isSameId(order_id, orderId));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', others));
  };

/** Updates an order on home. Leaves out live fine-dining orders, because home shows one bar for the whole table. */
export const updateOrderOnHome =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    if (isOrderFinished(order)) {
      dispatch(addEndedOrder(order));
      dispatch(dropLiveOrder(order.order_id));
    } else if (order.ordering_mode?.type !== FINE_DINE) {
      const orders = selectActiveOrders(getState());
      const isThisOrder = ({ order_id }: OrderRecord) => isSameId(order_id, order.order_id);
      const updated = orders.some(isThisOrder)
        ? orders.map((known) => (isThisOrder(known) ? order : known))
        : [order, ...orders];
      dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', updated));
    }
  };
