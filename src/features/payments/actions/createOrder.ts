import { isSilence } from '@/api/answers';
import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { OrderRecord } from '@/constants/records/order';
import type { OutletSettings } from '@/constants/records/outlet';
import type { Amount, ServerId } from '@/constants/records/values';
import { inTurn } from '@/features/cart/actions/inTurn';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { sortOrderIn } from '@/features/orders/actions/liveOrders';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { setOrderChargesAndAmount } from '@/features/orders/actions/setOrderChargesAndAmount';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { showFailedSheet } from '@/store/setters/modals';
import { clearOrderDetailLoadingState, setActiveOrderId } from '@/store/setters/orders';
import { setPaymentMethodData } from '@/store/setters/payments';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { outcomeTimeout } from '../rules/timeouts';
import { selectAmount } from '../selectors/amountToPay';
import { chargeWithoutApproval } from './chargeWithoutApproval';
import { followPayment } from './followPayment';
import { markCartPaymentsSettled } from './markPayment';
import { onCreateOrderError } from './onCreateOrderError';
import { reportMissingAddress } from './reportMissingAddress';
import { showPlacedOrder } from './showPlacedOrder';
import { preparePayment, startPayment } from './startPayment';

interface Choice {
  /** None for an order that is too small to be paid online. */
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

/** Keeps a new order as the one that is shown, before all other live ones. */
const setLocalOrderData =
  ({ resData: order }: { resData: OrderRecord }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setActiveOrderId(order.order_id));
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order));
    dispatch(sortOrderIn(order));
    dispatch(setOrderChargesAndAmount(order));
  };

const keepOrder =
  ({ order: placed, outlet_settings, restaurant_settings }: Reply, payment: Payment): AppThunk<Promise<OrderRecord>> =>
  async (dispatch) => {
    const order = { ...placed, outlet_settings, restaurant_settings };
    dispatch(markCartPaymentsSettled(payment));
    // The order is there, whatever goes wrong from here on: nothing may tell the guest that it failed.
    await dispatch(setLocalOrderData({ resData: order })).catch((error) => report('createOrderException', error));
    dispatch(clearLocalOrderCartState());
    dispatch(setPaymentMethodData({}));
    await dispatch(onOrderPlaced(order)).catch((error) => report('createOrderException', error));
    return order;
  };

const placeOrder =
  (step: { actionName: typeof createOrder; data: Choice }, agreed?: Amount): AppThunk<Promise<OrderRecord>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('IS_PLACING_ORDER', true));
    reportMissingAddress('createOrder:address:error', getState());

    try {
      // Who has left before their turn wants no order any more.
      const isWanted = getState().paymentState.paymentMethodData === step;
      const started = isWanted && (await dispatch(startPayment(step, 'order')));
      // What came before it may have changed the bill: the guest has to see it first.
      if (started && started.amount === agreed) {
        const { payment, answer } = dispatch(chargeWithoutApproval(started, (each) => send(each, step.data)));
        const result = await waitAtMost(answer, outcomeTimeout);
        if (result?.success) return await dispatch(keepOrder(result.data, payment));

        dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
        if (!result || isSilence(result)) void dispatch(followPayment(payment));
        else await dispatch(onCreateOrderError(result));
      }
    } catch (error) {
      report('createOrderException', error);
      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      dispatch(showFailedSheet());
      throw error;
    } finally {
      dispatch(clearOrderDetailLoadingState());
      dispatch(actionDispatcher('IS_PLACING_ORDER', false));
    }
    return Promise.reject('error');
  };

/**
 * Makes an order of the cart without an online payment, once the server has the cart as it is: changes that come later
 * wait. It navigates nowhere. When it rejects, the guest has been told why.
 */
export const createOrder =
  (choice: Choice): AppThunk<Promise<OrderRecord>> =>
  async (dispatch, getState) => {
    const step = { actionName: createOrder, data: choice };
    const agreed = selectAmount(getState());
    dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    if (await dispatch(preparePayment(step))) return inTurn(() => dispatch(placeOrder(step, agreed)));
    dispatch(clearOrderDetailLoadingState());
    return Promise.reject('error');
  };

/** Creates the order and opens it. */
export const orderCart =
  (choice: Choice): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const service = selectModeToOrderIn(getState())?.restaurantOrderingMode;
    await dispatch(createOrder(choice));
    dispatch(showPlacedOrder(service));
  };
