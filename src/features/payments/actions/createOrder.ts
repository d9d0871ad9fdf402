import { isSilence } from '@/api/answers';
import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { OrderRecord } from '@/constants/records/order';
import type { OutletSettings } from '@/constants/records/outlet';
import type { Amount, ServerId } from '@/constants/records/values';
import { queueCartRequest } from '@/features/cart/actions/queueCartRequest';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { updateOrderOnHome } from '@/features/orders/actions/liveOrders';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { setOrderChargesAndAmount } from '@/features/orders/actions/setOrderChargesAndAmount';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { showPaymentFailedSheet } from '@/store/setters/modals';
import { clearOrderDetailLoadingState, setActiveOrderId } from '@/store/setters/orders';
import { setPaymentMethodData } from '@/store/setters/payments';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import type { Payment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { outcomeTimeout } from '../rules/timeouts';
import { selectAmountToCharge } from '../selectors/amountToPay';
import { chargeWithoutApproval } from './chargeWithoutApproval';
import { markCartPaymentsSettled } from './markPayment';
import { onCreateOrderError } from './onCreateOrderError';
import { pollPaymentOutcome } from './pollPaymentOutcome';
import { reportMissingAddress } from './reportMissingAddress';
import { showPlacedOrder } from './showPlacedOrder';
import { preparePayment, startPayment } from './startPayment';

interface Choice {
  /** `null` for an order that is too small to be paid online. */
  paymentMethodId: ServerId | null;
}

interface Reply {
  order: OrderRecord;
  outlet_settings?: OutletSettings;
  restaurant_settings?: unknown;
}

const send = ({ outlet, cartId, cart }: Payment, { paymentMethodId }: Choice) =>
  appPostRequest<Reply>(ApiEndpoints.create_order(outlet?.outlet_id ?? ''), {
    cart_id: cartId,
    ...cart,
    payment_method_id: paymentMethodId,
  });

/** Stores a new order for the tracking screen and home. Asynchronous, so that an error becomes a rejection. */
const setLocalOrderData =
  ({ resData: order }: { resData: OrderRecord }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setActiveOrderId(order.order_id));
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(updateOrderOnHome(order));
    dispatch(setOrderChargesAndAmount(order));
  };

const applyPlacedOrder =
  ({ order: placed, outlet_settings, restaurant_settings }: Reply, payment: Payment): AppThunk<Promise<OrderRecord>> =>
  async (dispatch) => {
    const order = { ...placed, outlet_settings, restaurant_settings };
    dispatch(markCartPaymentsSettled(payment));
    // The order exists, so don't tell the guest that it has failed if there is an error from here on.
    await dispatch(setLocalOrderData({ resData: order })).catch((error) => report('createOrderException', error));
    dispatch(clearLocalOrderCartState());
    dispatch(setPaymentMethodData({}));
    await dispatch(onOrderPlaced(order)).catch((error) => report('createOrderException', error));
    return order;
  };

interface OrderStep extends LastPaymentStep {
  actionName: typeof createOrder;
  data: Choice;
}

/**
 * Orders the cart, unless the guest has left or the amount has changed since they pressed the button. Resolves to
 * `undefined` if there is no order, or if the server hasn't confirmed it yet.
 */
const orderIfUnchanged =
  (step: OrderStep, amountAtPress?: Amount): AppThunk<Promise<OrderRecord | undefined>> =>
  async (dispatch, getState) => {
    // The guest may have left or pressed something else while this order waited for a cart update.
    if (getState().paymentState.paymentMethodData !== step) return undefined;
    const started = await dispatch(startPayment(step, 'order'));
    // The cart update may have changed the amount, and the guest has to see the new one first.
    if (!started || started.amount !== amountAtPress) return undefined;

    const { payment, reply } = dispatch(chargeWithoutApproval(started, (each) => send(each, step.data)));
    const result = await waitAtMost(reply, outcomeTimeout);
    if (result?.success) return dispatch(applyPlacedOrder(result.data, payment));
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
    if (!result || isSilence(result)) void dispatch(pollPaymentOutcome(payment));
    else await dispatch(onCreateOrderError(result));
    return undefined;
  };

const placeOrder =
  (step: OrderStep, amountAtPress?: Amount): AppThunk<Promise<OrderRecord | undefined>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('IS_PLACING_ORDER', true));
    reportMissingAddress('createOrder:address:error', getState());

    try {
      return await dispatch(orderIfUnchanged(step, amountAtPress));
    } catch (error) {
      report('createOrderException', error);
      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      dispatch(showPaymentFailedSheet());
      throw error;
    } finally {
      dispatch(clearOrderDetailLoadingState());
      dispatch(actionDispatcher('IS_PLACING_ORDER', false));
    }
  };

/**
 * Orders the cart without an online payment, after all pending cart updates. Later updates wait for the order. Doesn't
 * open the order. If this rejects, the caller doesn't have to show an error.
 */
export const createOrder =
  (choice: Choice): AppThunk<Promise<OrderRecord>> =>
  async (dispatch, getState) => {
    const step = { actionName: createOrder, data: choice };
    const amountAtPress = selectAmountToCharge(getState());
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    if (!(await dispatch(preparePayment(step)))) {
      dispatch(clearOrderDetailLoadingState());
      return Promise.reject('error');
    }
    const order = await queueCartRequest(() => dispatch(placeOrder(step, amountAtPress)));
    return order ?? Promise.reject('error');
  };

/** Creates the order and opens it. */
export const orderCart =
  (choice: Choice): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const service = selectModeToOrderIn(getState())?.restaurantOrderingMode;
    await dispatch(createOrder(choice));
    dispatch(showPlacedOrder(service));
  };
