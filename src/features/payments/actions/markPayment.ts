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
 * The guest says that they haven't paid. Ignored if the money is known to be taken. Also ignored if the charge needed
 * no approval, because the guest then can't know whether it went through.
 */
export const markPaymentGivenUp =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    if (isAwaitingApproval(payment)) dispatch(markPayment(payment, { isGivenUp: true }));
  };

/**
 * The gateway or the platform has confirmed the payment. A paid cart is cleared, because it is about to become an
 * order.
 */
export const markPaymentTaken =
  (payment: Payment): AppThunk =>
  (dispatch) => {
    const { isHeld } = dispatch(markPayment(payment, { money: 'taken', isGivenUp: false }));
    if (isHeld) dispatch(clearLocalOrderCartState());
  };
