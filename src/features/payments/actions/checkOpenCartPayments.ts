import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isFollowed } from '../rules/timeouts';
import { verdictOf } from '../rules/verdict';
import { selectOpenCartPayments } from '../selectors/openPayments';
import { askWhoKnows } from './askWhoKnows';
import { askFlow } from './flowQuestions';
import { markCartPaymentsSettled, markPaymentSettled, markPaymentTaken } from './markPayment';

const followCart =
  (payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOpen = () => selectOpenCartPayments(getState()).some(({ id }) => id === payment.id);
    const order = await askFlow(payment);
    const orderId = order.reply.data?.order_id;
    if (!isOpen()) return;
    if (orderId) {
      dispatch(markPaymentTaken(payment));
      dispatch(markCartPaymentsSettled(payment));
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      return dispatch(onOrderPlaced(success.order));
    }
    if (payment.money === 'taken') return;
    const { answer } = payment.whoKnows === 'gateway' ? await askWhoKnows(payment) : order;
    const verdict = verdictOf(payment, answer);
    if (!isOpen()) return;
    if (verdict === 'taken') dispatch(markPaymentTaken(payment));
    if (verdict === 'refused') dispatch(markPaymentSettled(payment));
  };

/** Asks once for each cart that may have been paid for, and takes over what has become of it; old ones once a visit. */
export const checkOpenCartPayments =
  ({ isFirst = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const carts = selectOpenCartPayments(getState()).filter((each) => isFirst || isFollowed(each));
    await Promise.all(carts.map((each) => dispatch(followCart(each)).catch(() => {})));
  };
