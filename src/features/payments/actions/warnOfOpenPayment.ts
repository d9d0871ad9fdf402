import type { AppThunk } from '@/store/thunk';
import { quickCheckTimeout } from '../rules/timeouts';
import { earlierPayments } from '../selectors/openPayments';
import { purchaseOf } from '../selectors/purchaseOf';
import { confirmPayment, followPayment, resumePayment } from './followPayment';

/**
 * Tells a guest who is about to pay that they may have approved an earlier payment for the same thing, maybe before the
 * app was closed. Where they had nothing to approve, the last look before the next charge tells.
 */
export const warnOfOpenPayment = (): AppThunk => (dispatch, getState) => {
  const earlier = earlierPayments(getState(), purchaseOf(getState()));
  const open = earlier.findLast(({ isGivenUp, isUnasked, money }) => money === 'taken' || !(isGivenUp || isUnasked));
  if (!open) return;
  const payment = dispatch(resumePayment(open));
  if (payment.money === 'taken') dispatch(confirmPayment(payment));
  else void dispatch(followPayment(payment, quickCheckTimeout));
};
