import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { clearRiderLocation } from './clearRiderLocation';
import { getRiderPath } from './getRiderPath';
import { updateOrderOnHome } from './liveOrders';
import { loadOrder } from './loadOrder';
import { setShownOrder } from './setShownOrder';

const applyOrder =
  (order: OrderRecord): AppThunk =>
  (dispatch) => {
    if (isOrderFinished(order)) dispatch(clearRiderLocation({ orderId: order.order_id }));
    else void dispatch(getRiderPath({ orderDetail: order }));
    dispatch(setShownOrder(order));
    dispatch(updateOrderOnHome(order));
  };

/** Loads an order and updates it on the tracking screen and on home, along with the rider's route. */
export const fetchPlacedOrderById = (orderId: ServerId | null | undefined) => loadOrder(orderId, applyOrder);
