import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { tellOfOrder } from '@/features/orders/actions/tellOfOrder';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId } from '@/store/setters/cart';
import { setActiveOrderId } from '@/store/setters/orders';
import { setPaymentMethodData } from '@/store/setters/payments';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { isUnderWay } from '../rules/startedPayment';
import { onCreateOrderError } from './onCreateOrderError';
import { settlePayment } from './openPayments';
import { reportMissingAddress } from './reportMissingAddress';

/** Asks for the order that the server has made of a cart. It has no id yet while there is none. */
export const askForOrder = (pressed: RootState, transactionId: string | null) =>
  appGetRequest<{ order_id?: ServerId | null }>(
    ApiEndpoints.check_order_status(selectSelectedOutlet(pressed)?.outlet_id ?? '', pressed.cartState.cartId ?? ''),
    { payment_transaction_id: transactionId },
  );

const showNoOrder = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
  dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_FAILURE'));
};

/**
 * Takes over an order that the server has made by itself. The payment screen leaves at the success flag and clears the
 * payment, so nothing of it is read after that.
 */
export const takeOrder =
  (orderId: ServerId, pressed: RootState): AppThunk<Promise<'success' | 'error'>> =>
  async (dispatch) => {
    dispatch(settlePayment(pressed));
    dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', true));
    dispatch(setActiveOrderId(orderId));
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_SUCCESS'));
    dispatch(clearLocalOrderCartState());
    dispatch(setPaymentMethodData({}));
    try {
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      await dispatch(tellOfOrder(success.order, pressed));
      return 'success';
    } catch (error) {
      report('checkOrderCreatedException', error);
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      dispatch(showNoOrder());
      return 'error';
    }
  };

/** The payment whose order is being asked for: a second question could find the same order again. */
let asking: RootState | undefined;

/** Asks whether the paid cart has become an order. Without an answer it gives nothing, and is asked again. */
export const checkOrderStatus =
  (): AppThunk<Promise<'success' | 'error' | undefined>> => async (dispatch, getState) => {
    const { transactionId, paymentMethodData } = getState().paymentState;
    const { payment } = paymentMethodData;
    if (!payment || flowOf(payment.state.paymentState) !== 'cart' || asking === payment.state) return undefined;

    const pressed = payment.state;
    asking = pressed;
    dispatch(setInProcessCartId(pressed.cartState.cartId));
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_REQUEST'));
    reportMissingAddress('checkOrderStatus:address:error', pressed);
    try {
      const result = await askForOrder(pressed, transactionId);
      if (!isUnderWay(getState(), payment) || isSilence(result)) return undefined;
      if (!result.success) {
        dispatch(showNoOrder());
        await dispatch(onCreateOrderError(result, { isPaid: true }));
        return 'error';
      }
      const { order_id } = result.data;
      return order_id ? await dispatch(takeOrder(order_id, pressed)) : undefined;
    } finally {
      if (asking === pressed) asking = undefined;
    }
  };
