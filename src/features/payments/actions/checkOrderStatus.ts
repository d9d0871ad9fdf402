import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { logInIfOver } from '@/features/account/actions/logInIfOver';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import type { OrderLoss } from '@/features/orders/actions/loadOrder';
import { forgetSession, onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setActiveOrderId } from '@/store/setters/orders';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { askFlow, type FlowAnswer } from './flowQuestions';
import { markPayment, markCartPaymentsSettled } from './markPayment';
import { onPaidOrderError } from './onCreateOrderError';
import { showPlacedOrder } from './showPlacedOrder';
import { untilDecided } from './untilDecided';

/** Opens the order that the server has made of a paid cart. */
const takeOrder =
  (payment: Payment, orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(markCartPaymentsSettled(payment));
    dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', true));
    dispatch(setActiveOrderId(orderId));
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_SUCCESS'));
    // Before its page asks for the table, which would be lost with the last bill.
    if (isTableService(payment.service)) dispatch(forgetSession());
    dispatch(showPlacedOrder(payment.service));
    try {
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      await dispatch(onOrderPlaced(success.order));
    } catch (error) {
      report('checkOrderCreatedException', error);
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      if (!(error as OrderLoss).isGone) return;
      // The login may have ended at the gateway: home shows the order to whoever logs in anew.
      await dispatch(validateAuthToken());
      dispatch(logInIfOver());
    }
  };

/** Asks until the paid cart has become an order, or the server says why it does not. */
export const checkOrderStatus =
  (payment: Payment, told?: FlowAnswer): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_REQUEST'));
    const judge = ({ answer, reply }: FlowAnswer) => {
      const orderId = reply.data?.order_id;
      if (orderId) void dispatch(takeOrder(payment, orderId));
      if (reply.success || answer === 'silence') return Boolean(orderId);
      dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_FAILURE'));
      dispatch(markPayment(payment, { isOrderRefused: true }));
      dispatch(onPaidOrderError(reply));
      return true;
    };
    dispatch(untilDecided(payment, () => askFlow(payment), judge, told));
  };
