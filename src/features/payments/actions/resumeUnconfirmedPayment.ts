import type { AppThunk } from '@/store/thunk';
import { isAwaitingApproval } from '../rules/verdict';
import { earlierPayments } from '../selectors/openPayments';
import { purchaseOf } from '../selectors/purchaseOf';
import { makePaymentCurrent, onPaymentConfirmed, pollPaymentOutcome } from './pollPaymentOutcome';

/**
 * Warns guests who are about to pay if they may have approved an earlier payment for the same thing, for example before
 * the app was closed. Payments that they have given up on, and charges that needed no approval, are only checked by
 * `startPayment`, right before the next charge.
 */
export const resumeUnconfirmedPayment = (): AppThunk => (dispatch, getState) => {
  const earlier = earlierPayments(getState(), purchaseOf(getState()));
  const unconfirmed = earlier.findLast(
    (each) => each.money === 'taken' || (isAwaitingApproval(each) && !each.isGivenUp),
  );
  if (!unconfirmed) return;
  const payment = dispatch(makePaymentCurrent(unconfirmed));
  if (payment.money === 'taken') dispatch(onPaymentConfirmed(payment));
  else void dispatch(pollPaymentOutcome(payment, 'soon'));
};
