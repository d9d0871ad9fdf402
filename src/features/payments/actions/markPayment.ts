import { isSameId } from '@/constants/serverValues';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { actionDispatcher } from '@/store/actionDispatcher';
import { type Payment, selectOpenPayments } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';

/** Writes down what has become known of a payment, and returns it as it is now. */
export const markPayment =
  (payment: Payment, news: Partial<Payment>): AppThunk<Payment> =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('PAYMENT_NOTED', { ...news, id: payment.id }));
    return getState().ledgerState.payments.find(({ id }) => id === payment.id) ?? payment;
  };

/** Nothing was taken, or what was bought is there. */
export const markPaymentSettled =
  (payment: Payment): AppThunk =>
  (dispatch) =>
    void dispatch(markPayment(payment, { money: 'settled' }));

/** A cart has become an order: whatever else was tried to pay for it is over. */
export const markCartPaymentsSettled =
  (paid: Payment): AppThunk =>
  (dispatch, getState) =>
    selectOpenPayments(getState())
      .filter(({ flow, cartId }) => flow === 'cart' && isSameId(cartId, paid.cartId))
      .forEach((each) => dispatch(markPaymentSettled(each)));

/** The guest says that they have not paid. They can't know where nothing was asked of them. */
export const markPaymentGivenUp =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    if (payment.money === 'asked for' && !payment.isUnasked) dispatch(markPayment(payment, { isGivenUp: true }));
  };

/** Somebody who knows has said yes: a cart is an order in the making now, and leaves the phone. */
export const markPaymentTaken =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    const { isHeld } = dispatch(markPayment(payment, { money: 'taken', isGivenUp: false }));
    if (isHeld) dispatch(clearLocalOrderCartState());
  };
