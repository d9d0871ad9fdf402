import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { clearRiderLocation } from './clearRiderLocation';
import { getRiderPath } from './getRiderPath';
import { sortOrderIn } from './liveOrders';
import { loadOrder } from './loadOrder';
import { showOrder } from './showOrder';

/** What an order says of itself counts for home as well. */
const follow =
  (order: OrderRecord): AppThunk =>
  (dispatch) => {
    if (isOrderFinished(order)) dispatch(clearRiderLocation({ orderId: order.order_id }));
    else void dispatch(getRiderPath({ orderDetail: order }));
    dispatch(showOrder(order));
    dispatch(sortOrderIn(order));
  };

/** Loads an order anew and makes it the one that is shown, and followed. */
export const fetchPlacedOrderById = (orderId: ServerId | null | undefined) => loadOrder(orderId, follow);
