import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isWorthPolling } from '../rules/timeouts';
import { verdictOf } from '../rules/verdict';
import { selectOpenCartPayments } from '../selectors/openPayments';
import { markCartPaymentsSettled, markPaymentSettled, markPaymentTaken } from './markPayment';
import { queryGatewayStatus } from './queryGatewayStatus';
import { queryPurchaseStatus } from './queryPurchaseStatus';

const checkCartPayment =
  (payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The payment may be settled or resumed during a request.
    const isStillOpen = () => selectOpenCartPayments(getState()).some(({ id }) => id === payment.id);
    const orderStatus = await queryPurchaseStatus(payment);
    if (!isStillOpen()) return;
    const orderId = orderStatus.reply.data?.order_id;
    if (orderId) {
      dispatch(markPaymentTaken(payment));
      dispatch(markCartPaymentsSettled(payment));
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      return dispatch(onOrderPlaced(success.order));
    }
    if (payment.money === 'taken') return;
    // There is no order yet, but the gateway may already know whether the cart has been paid for.
    const answer = payment.whoKnows === 'gateway' ? await queryGatewayStatus(payment) : orderStatus.answer;
    if (!isStillOpen()) return;
    const verdict = verdictOf(payment, answer);
    if (verdict === 'taken') dispatch(markPaymentTaken(payment));
    if (verdict === 'refused') dispatch(markPaymentSettled(payment));
  };

/** Checks whether carts that may have been paid for have become orders. Only the first check includes old carts. */
export const checkOpenCartPayments =
  ({ isFirst = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const carts = selectOpenCartPayments(getState()).filter((each) => isFirst || isWorthPolling(each));
    await Promise.all(carts.map((each) => dispatch(checkCartPayment(each)).catch(() => {})));
  };
