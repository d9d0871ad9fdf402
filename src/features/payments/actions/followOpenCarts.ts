import type { ServerId } from '@/constants/records/values';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { tellOfOrder } from '@/features/orders/actions/tellOfOrder';
import type { OpenPayment } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isHeldCart, openCartsOf, stateAtPress } from '../rules/openPayment';
import { askWhoKnows } from './askWhoKnows';
import { noteOpenPayment, recordOf, settlePayment, weighAnswer } from './openPayments';

/** After that nobody waits for an order any more, in milliseconds. */
const longestFollowed = 60 * 60_000;

const isFollowed = ({ chargedAt }: OpenPayment) => Date.now() - chargedAt < longestFollowed;

/** Carts that may have been paid for, while nobody has said whether they become orders. */
export const selectHasOpenCarts = (state: RootState) => openCartsOf(state).some(isFollowed);

const dropHeldCart =
  (open: OpenPayment): AppThunk =>
  (dispatch, getState) => {
    if (isHeldCart(open, getState())) dispatch(clearLocalOrderCartState());
  };

const takeLateOrder =
  (open: OpenPayment, pressed: RootState, orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(dropHeldCart(open));
    dispatch(settlePayment(pressed));
    const { success } = await dispatch(fetchPlacedOrderById(orderId));
    await dispatch(tellOfOrder(success.order, pressed));
  };

const followCart =
  (open: OpenPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const pressed = stateAtPress(getState(), open);
    const isSettled = () => recordOf(pressed, getState())?.chargedAt !== open.chargedAt;
    if (open.isTaken) dispatch(dropHeldCart(open));

    const order = await askWhoKnows({ source: 'order', pressed });
    if (isSettled()) return undefined;
    if (order.orderId) return dispatch(takeLateOrder(open, pressed, order.orderId));
    const isGatewayAsked = open.whoKnows === 'gateway';
    const { hostedToken } = open;
    const answer = isGatewayAsked ? await askWhoKnows({ source: 'gateway', pressed, hostedToken }) : order;
    if (isSettled()) return undefined;
    const outcome = dispatch(weighAnswer(pressed, answer.outcome));
    if (outcome === 'refused') dispatch(settlePayment(pressed));
    if (outcome === 'paid') {
      dispatch(noteOpenPayment(pressed, { isTaken: true, whoKnows: 'flow' }));
      dispatch(dropHeldCart(open));
    }
    return undefined;
  };

/** Asks once for each cart that may have been paid for, and takes over what has become of it. */
export const followOpenCarts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const carts = openCartsOf(getState()).filter(isFollowed);
  await Promise.all(carts.map((open) => dispatch(followCart(open)).catch(() => {})));
};
