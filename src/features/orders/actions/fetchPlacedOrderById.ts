import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { clearRiderLocation } from './clearRiderLocation';
import { getRiderPath } from './getRiderPath';
import { loadOrder } from './loadOrder';
import { setOrderIdToBeRated } from './setOrderIdToBeRated';
import { showOrder } from './showOrder';

const isSame = (order: OrderRecord, id: ServerId) => isSameId(order.order_id, id);

const withOrder = (orders: OrderRecord[], order: OrderRecord) =>
  orders.length > 0 ? orders.map((known) => (isSame(known, order.order_id) ? order : known)) : [order];

/** Takes a finished order out of the live ones, to be rated. */
const finish =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    const { order_id: orderId } = order;
    const orderingMode = order.ordering_mode?.tab ?? null;
    // The stars that the guest is just giving are for the order that they were asked about.
    if (!getState().uiModalsState.isShowOrderRateModal) dispatch(setOrderIdToBeRated({ orderId, orderingMode, order }));
    const others = getState().orderState.activeOrderDetails.filter((known) => !isSame(known, orderId));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', others));
  };

/** What an order says of itself counts for the live ones and for the rating as well. */
const follow =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    const isFinished = isOrderFinished(order);
    if (isFinished) dispatch(clearRiderLocation({ orderId: order.order_id }));
    else void dispatch(getRiderPath({ orderDetail: order }));

    const { type, tab } = order.ordering_mode ?? {};
    if (type !== 'fine_dine' && tab === selectSelectedModeKey(getState())) {
      const orders = withOrder(getState().orderState.activeOrderDetails, order);
      dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', orders));
    }
    dispatch(showOrder(order));
    if (isFinished) dispatch(finish(order));
  };

/** Loads an order anew and makes it the one that is shown, and followed. */
export const fetchPlacedOrderById = (orderId: ServerId | null | undefined) => loadOrder(orderId, follow);
