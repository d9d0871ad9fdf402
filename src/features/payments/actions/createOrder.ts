import { isRefusal, isSilence } from '@/api/answers';
import { type ApiResult, appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { OrderRecord } from '@/constants/records/order';
import type { OutletSettings } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { setOrderChargesAndAmount } from '@/features/orders/actions/setOrderChargesAndAmount';
import { tellOfOrder } from '@/features/orders/actions/tellOfOrder';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { setActiveOrderId } from '@/store/setters/orders';
import { setPaymentMethodData } from '@/store/setters/payments';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { StartedPayment } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isUnderWay, longestWait } from '../rules/startedPayment';
import { onCreateOrderError } from './onCreateOrderError';
import { openPayment, settlePayment } from './openPayments';
import { reportMissingAddress } from './reportMissingAddress';
import { showPlacedOrder } from './showPlacedOrder';
import { showUnconfirmed } from './showUnconfirmed';
import { startPayment } from './startPayment';

interface Choice {
  /** None for an order that is too small to be paid online. */
  paymentMethodId: ServerId | null;
}

interface Reply {
  order: OrderRecord;
  outlet_settings?: OutletSettings;
  restaurant_settings?: unknown;
}

const send = ({ cartState, ...pressed }: RootState, { paymentMethodId }: Choice) =>
  appPostRequest<Reply>(ApiEndpoints.create_order(selectSelectedOutlet({ cartState, ...pressed })?.outlet_id ?? ''), {
    cart_id: cartState.cartId,
    user_removed_offer_ids: cartState.removedOfferIds,
    items: cartState.cartItems,
    use_reward_points: cartState.useRewardsPointsForCart,
    payment_method_id: paymentMethodId,
  });

/** Keeps a new order as the one that is shown, before all other live ones. */
const setLocalOrderData =
  ({ resData: order }: { resData: OrderRecord }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { activeOrderDetails } = getState().orderState;
    dispatch(setActiveOrderId(order.order_id));
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [order, ...activeOrderDetails]));
    dispatch(setOrderChargesAndAmount(order));
  };

const keepOrder =
  (
    { order: placed, outlet_settings, restaurant_settings }: Reply,
    pressed: RootState,
  ): AppThunk<Promise<OrderRecord>> =>
  async (dispatch) => {
    const order = { ...placed, outlet_settings, restaurant_settings };
    dispatch(settlePayment(pressed));
    // The order is there, whatever goes wrong from here on: nothing may tell the guest that it failed.
    await dispatch(setLocalOrderData({ resData: order })).catch((error) => report('createOrderException', error));
    dispatch(clearLocalOrderCartState());
    dispatch(setPaymentMethodData({}));
    await dispatch(tellOfOrder(order, pressed)).catch((error) => report('createOrderException', error));
    return order;
  };

/** The answer comes after the guest was told that there is none. Whoever has left by then finds the order at home. */
const takeLateOrder =
  (request: Promise<ApiResult<Reply>>, payment: StartedPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await request;
    if (!result.success || !isUnderWay(getState(), payment)) return;
    await dispatch(keepOrder(result.data, payment.state));
    dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
    dispatch(showPlacedOrder());
  };

const wait = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time));

/**
 * Makes an order of the cart without an online payment. It navigates nowhere: after it `showPlacedOrder` does. When it
 * rejects, the guest has been told why.
 */
export const createOrder =
  (choice: Choice, payment?: StartedPayment): AppThunk<Promise<OrderRecord>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    dispatch(actionDispatcher('IS_PLACING_ORDER', true));
    const step = { actionName: createOrder, data: choice };
    const started = dispatch(startPayment(step, payment));
    reportMissingAddress('createOrder:address:error', started.state);
    dispatch(openPayment('order'));

    try {
      const request = send(started.state, choice);
      const result = await Promise.race([request, wait(longestWait)]);
      if (result?.success) return await dispatch(keepOrder(result.data, started.state));

      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      if (result && isRefusal(result)) dispatch(settlePayment(started.state));
      if (!result) void dispatch(takeLateOrder(request, started));
      if (!result || isSilence(result)) dispatch(showUnconfirmed('order'));
      else await dispatch(onCreateOrderError(result));
    } catch (error) {
      report('createOrderException', error);
      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      dispatch(toggleTransactionFailedModal({ isVisible: true, message: '', showTwoButtons: true }));
      throw error;
    } finally {
      dispatch(actionDispatcher('IS_PLACING_ORDER', false));
    }
    return Promise.reject('error');
  };
