import { nanoid } from '@reduxjs/toolkit';
import { serverNow } from '@/platform/serverClock';
import { optionalTimeout, waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId } from '@/store/setters/cart';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isPass } from '../rules/flows';
import { lacksCart } from '../rules/purchase';
import { type Verdict, verdictOf } from '../rules/verdict';
import { lastCheckTimeout } from '../rules/timeouts';
import { earlierPayments } from '../selectors/openPayments';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { purchaseOf } from '../selectors/purchaseOf';
import { queryEarlierPayment } from './queryPaymentOutcome';
import { makePaymentCurrent, onPaymentConfirmed, pollPaymentOutcome } from './pollPaymentOutcome';
import { markPaymentSettled } from './markPayment';
import { onMissingCart } from './onPaymentError';
import { queryOwnedPass } from './queryOwnedPass';
import { checkTableBeforePaying, queryBillChange } from './tableBill';

/** Payments that the guest has given up on have probably not gone through, so their check gets less time. */
const checkAgain = async (payment: Payment) => {
  const timeout = payment.isGivenUp ? optionalTimeout : lastCheckTimeout;
  const askedAt = serverNow();
  const answer = (await waitAtMost(queryEarlierPayment(payment), timeout)) ?? 'silence';
  return { payment, verdict: verdictOf(payment, answer, askedAt) };
};

/**
 * Checks whether an earlier payment for the same thing has gone through after all. If so, the app continues with that
 * one. A friend may also have settled the table, or the guest may have bought the pass on another phone. Resolves to
 * false if the new payment must not start.
 */
const checkBeforeCharging =
  (payment: Payment, step: LastPaymentStep): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { flow } = payment;
    const earlier = earlierPayments(getState(), payment);
    const mayBePaidElsewhere = flow === 'table' || isPass(flow);
    if (earlier.length === 0 && !mayBePaidElsewhere) return true;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const [changeAction, checked] = await Promise.all([
      dispatch(isPass(flow) ? queryOwnedPass(payment) : queryBillChange(payment)),
      Promise.all(earlier.map(checkAgain)),
    ]);
    if (!isCurrentPayment(getState(), payment)) return false;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));

    const withVerdict = (verdict: Verdict) =>
      checked.filter((each) => each.verdict === verdict).map((each) => each.payment);
    withVerdict('refused').forEach((each) => dispatch(markPaymentSettled(each)));
    const [taken] = withVerdict('taken');
    const [unclear] = withVerdict('must wait');
    // The order matters: first what has been paid, then what has changed, and only then what is still unclear.
    if (taken) {
      const resumed = dispatch(makePaymentCurrent(taken));
      dispatch(onPaymentConfirmed(resumed));
      return false;
    }
    if (changeAction) {
      dispatch(changeAction);
      return false;
    }
    if (unclear) {
      const resumed = dispatch(makePaymentCurrent(unclear, step));
      void dispatch(pollPaymentOutcome(resumed));
      return false;
    }
    // If the cart has changed, the guest has to see the new amount before paying.
    return !selectMustSyncBeforePaying(getState());
  };

/**
 * Stores what the guest has pressed, so that RETRY can repeat it. If the bill of the cart's table was closed, moves the
 * cart to the table's next bill. Resolves to false if the guest has left or pressed something else since, or has to
 * check the cart first.
 */
export const preparePayment =
  (step: LastPaymentStep): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Storing the step also ends the previous payment, so that its outcome isn't shown for the new one.
    dispatch(setPaymentMethodData(step));
    return (await dispatch(checkTableBeforePaying())) && getState().paymentState.paymentMethodData === step;
  };

/**
 * Every payment starts here. Its record keeps what is being bought, even if the guest changes the cart later. Resolves
 * to `undefined` if nothing may be charged. In that case, the guest sees why.
 */
export const startPayment =
  (step: LastPaymentStep, whoKnows: Payment['whoKnows']): AppThunk<Promise<Payment | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    const purchase = purchaseOf(state);
    if (lacksCart(purchase)) {
      dispatch(onMissingCart());
      return undefined;
    }
    const payment: Payment = {
      ...purchase,
      // The store may still have the transaction of an earlier attempt.
      transactionId: null,
      id: nanoid(),
      visit: 1,
      guestId: selectUserData(state)?.id,
      pressedAt: serverNow(),
      // Nothing has been charged yet.
      money: 'settled',
      whoKnows,
      isHeld: purchase.flow === 'cart',
    };
    dispatch(actionDispatcher('PAYMENT_STARTED', payment));
    dispatch(setPaymentMethodData({ ...step, paymentId: payment.id }));
    if (payment.flow === 'cart') dispatch(setInProcessCartId(payment.cartId));
    return (await dispatch(checkBeforeCharging(payment, step))) ? payment : undefined;
  };

interface OnlinePress extends LastPaymentStep {
  whoKnows: Payment['whoKnows'];
}

/**
 * Starts a payment after the guest has pressed an online payment method. RETRY repeats `actionName` with `data`.
 * Resolves to `undefined` if nothing may be charged.
 */
export const startOnlinePayment =
  ({ whoKnows, ...step }: OnlinePress): AppThunk<Promise<Payment | undefined>> =>
  async (dispatch) =>
    (await dispatch(preparePayment(step))) ? dispatch(startPayment(step, whoKnows)) : undefined;
