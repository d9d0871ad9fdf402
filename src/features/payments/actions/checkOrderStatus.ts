import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { tellOfOrder } from '@/features/orders/actions/tellOfOrder';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setActiveOrderId } from '@/store/setters/orders';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { askFlow } from './flowQuestions';
import { notePayment, settleCart } from './notePayment';
import { onPaidOrderError } from './onCreateOrderError';
import { showPlacedOrder } from './showPlacedOrder';
import { untilDecided } from './untilDecided';

/** Opens the order that the server has made of a paid cart. */
const takeOrder =
  (payment: Payment, orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(settleCart(payment));
    dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', true));
    dispatch(setActiveOrderId(orderId));
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_SUCCESS'));
    dispatch(showPlacedOrder(payment.service));
    try {
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      await dispatch(tellOfOrder(success.order));
    } catch (error) {
      report('checkOrderCreatedException', error);
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
    }
  };

/** Asks until the paid cart has become an order, or the server says why it does not. */
export const checkOrderStatus =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_REQUEST'));
    const judge = ({ answer, reply }: Awaited<ReturnType<typeof askFlow>>) => {
      const orderId = reply.data?.order_id;
      if (orderId) void dispatch(takeOrder(payment, orderId));
      if (reply.success || answer === 'silence') return Boolean(orderId);
      dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_FAILURE'));
      dispatch(notePayment(payment, { isOrderRefused: true }));
      dispatch(onPaidOrderError(reply));
      return true;
    };
    dispatch(untilDecided(payment, () => askFlow(payment), judge));
  };
