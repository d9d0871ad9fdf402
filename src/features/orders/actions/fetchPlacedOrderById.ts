import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isBehindAnother } from '../rules/isBehindAnother';
import { orderIn, type OrderReply } from '../rules/orderIn';
import { isOrderFinished } from '../rules/orderStatus';
import { clearRiderLocation } from './clearRiderLocation';
import { getRiderPath } from './getRiderPath';
import { setOrderChargesAndAmount } from './setOrderChargesAndAmount';
import { setOrderIdToBeRated } from './setOrderIdToBeRated';

const isSame = (order: OrderRecord, id: ServerId) => String(order.order_id) === String(id);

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

const keep =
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
    if (!isBehindAnother(getState(), order.order_id)) {
      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
      dispatch(setOrderChargesAndAmount(order));
    }
    if (isFinished) dispatch(finish(order));
  };

/** Requests in the order in which they left: an old answer must not bring a cancelled order back to life. */
let latest = 0;
const latestKept: { [orderId: string]: number } = {};

/** Loads an order anew and makes it the one that is shown. Rejects with the `error` when that fails. */
export const fetchPlacedOrderById =
  (orderId: ServerId | null | undefined): AppThunk<Promise<{ success: OrderReply }>> =>
  async (dispatch, getState) => {
    const request = (latest += 1);
    const isLate = () => request < (latestKept[String(orderId)] ?? 0);
    const fail = (error: unknown) => {
      if (!isLate() && (!orderId || !isBehindAnother(getState(), orderId)))
        dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      return Promise.reject({ error });
    };
    if (!orderId) return fail('There is no order to load');

    if (!isBehindAnother(getState(), orderId)) dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    const authToken = selectAuthToken(getState());
    const result = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
    // Whoever has logged out meanwhile must not leave the order behind on home.
    if (!result.success || selectAuthToken(getState()) !== authToken) return fail(result);
    if (isLate()) return { success: result.data };
    latestKept[String(orderId)] = request;
    try {
      dispatch(keep(orderIn(result.data)));
      return { success: result.data };
    } catch (error) {
      return fail(error);
    }
  };
