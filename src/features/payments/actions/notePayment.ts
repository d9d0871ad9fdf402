import { isSameId } from '@/constants/serverValues';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { type Payment, selectOpenPayments } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';

/** Writes down what has become known of a payment, and returns it as it is now. */
export const notePayment =
  (payment: Payment, news: Partial<Payment>): AppThunk<Payment> =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('PAYMENT_NOTED', { ...news, id: payment.id }));
    return getState().ledgerState.payments.find(({ id }) => id === payment.id) ?? payment;
  };

/** Nobody pays for the server's copy of the cart any more: it may change again, so that its coupons stay. */
const releaseCart =
  ({ cartId }: Payment): AppThunk =>
  (dispatch, getState) => {
    const { transactionInitiatedCartId } = getState().cartState;
    if (isSameId(transactionInitiatedCartId, cartId)) dispatch(setCartIdForTransactionInitiated({ cartId: null }));
  };

/** Nothing was taken, or what was bought is there. */
export const settlePayment =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    dispatch(notePayment(payment, { money: 'settled' }));
    dispatch(releaseCart(payment));
  };

/** A cart has become an order: whatever else was tried to pay for it is over. */
export const settleCart =
  (paid: Payment): AppThunk =>
  (dispatch, getState) =>
    selectOpenPayments(getState())
      .filter(({ flow, cartId }) => flow === 'cart' && isSameId(cartId, paid.cartId))
      .forEach((each) => dispatch(settlePayment(each)));

/** The guest says that they have not paid. They can't know where nothing was asked of them. */
export const giveUpPayment =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    if (payment.money !== 'asked for' || payment.isUnasked) return;
    dispatch(notePayment(payment, { isGivenUp: true }));
    dispatch(releaseCart(payment));
  };

/** Somebody who knows has said yes: a cart is an order in the making now, and leaves the phone. */
export const takePayment =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    const { isHeld } = dispatch(notePayment(payment, { money: 'taken', isGivenUp: false }));
    if (isHeld) dispatch(clearLocalOrderCartState());
  };
