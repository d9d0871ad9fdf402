import { isSameId } from '@/constants/serverValues';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { actionDispatcher } from '@/store/actionDispatcher';
import { type Payment, selectOpenPayments } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isAwaitingApproval } from '../rules/verdict';

/** Updates the record of a payment and returns the new version. */
export const markPayment =
  (payment: Payment, news: Partial<Payment>): AppThunk<Payment> =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('PAYMENT_NOTED', { ...news, id: payment.id }));
    return getState().ledgerState.payments.find(({ id }) => id === payment.id) ?? payment;
  };

/** Called if a payment took no money, or once the guest has what they paid for. */
export const markPaymentSettled =
  (payment: Payment): AppThunk =>
  (dispatch) =>
    void dispatch(markPayment(payment, { money: 'settled' }));

/** Once a cart has become an order, this settles all payments that were started for it. */
export const markCartPaymentsSettled =
  (paid: Payment): AppThunk =>
  (dispatch, getState) =>
    selectOpenPayments(getState())
      .filter(({ flow, cartId }) => flow === 'cart' && isSameId(cartId, paid.cartId))
      .forEach((each) => dispatch(markPaymentSettled(each)));

/**
 * Called if the guest says that they haven't paid. Does nothing if the money is known to be taken. Also does nothing if
 * the charge needed no approval, because the guest then can't know whether it went through.
 */
export const markPaymentGivenUp =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    if (isAwaitingApproval(payment)) dispatch(markPayment(payment, { isGivenUp: true }));
  };

/**
 * Called once the gateway or the platform has confirmed the payment. Clears a paid cart, because it is about to become
 * an order.
 */
export const markPaymentTaken =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    const { isHeld: isForLocalCart } = dispatch(markPayment(payment, { money: 'taken', isGivenUp: false }));
    if (isForLocalCart) dispatch(clearLocalOrderCartState());
  };
