import { nanoid } from '@reduxjs/toolkit';
import { serverNow } from '@/platform/serverClock';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId } from '@/store/setters/cart';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isPass } from '../rules/flows';
import { lacksCart } from '../rules/purchase';
import { verdictOf } from '../rules/verdict';
import { lastCheckTimeout } from '../rules/timeouts';
import { earlierPayments } from '../selectors/openPayments';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { purchaseOf } from '../selectors/purchaseOf';
import { askEverybody } from './askWhoKnows';
import { confirmPayment, followPayment, resumePayment } from './followPayment';
import { markPaymentSettled } from './markPayment';
import { endWithoutCart } from './onPaymentError';
import { askForPass } from './ownedPass';
import { askForBillNews, joinOpenBill } from './tableBill';

/** Who has said that they have not paid hardly waits: a gateway is asked for one of several payments at a time. */
const lookAgain = (earlier: Payment) =>
  waitAtMost(askEverybody(earlier), earlier.isGivenUp ? undefined : lastCheckTimeout);

/**
 * An earlier payment for the same thing may have gone through after all, so ask about it once more. If it has, take it over
 * instead. Others may have settled the table, or bought the pass on another phone. False: this payment must not begin.
 */
const mayBegin =
  (payment: Payment, step: LastPaymentStep): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { flow } = payment;
    const earlier = earlierPayments(getState(), payment);
    if (earlier.length === 0 && flow !== 'table' && !isPass(flow)) return true;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const asked = dispatch(isPass(flow) ? askForPass(payment) : askForBillNews(payment));
    const answers = await Promise.all(earlier.map(lookAgain));
    const tellNews = await asked;
    if (!isCurrentPayment(getState(), payment)) return false;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));

    const verdicts = earlier.map((each, index) => verdictOf(each, answers[index] ?? 'silence'));
    earlier.filter((_, index) => verdicts[index] === 'refused').forEach((each) => dispatch(markPaymentSettled(each)));
    const taken = earlier[verdicts.indexOf('taken')];
    const open = earlier[verdicts.indexOf('open')];
    if (taken) dispatch(confirmPayment(dispatch(resumePayment(taken))));
    else if (tellNews) dispatch(tellNews);
    else if (open) void dispatch(followPayment(dispatch(resumePayment(open, step))));
    // The cart may have changed since the guest has seen its sum: the new one comes first.
    return !taken && !tellNews && !open && !selectMustSyncBeforePaying(getState());
  };

/**
 * Stores the press for RETRY, and moves a cart to its table's next bill if the last one was closed. False: the guest has
 * pressed something else meanwhile, or has to look at the cart first.
 */
export const preparePayment =
  (step: LastPaymentStep): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // This ends the payment before it: what becomes known of that one must not be shown for this one.
    dispatch(setPaymentMethodData(step));
    return (await dispatch(joinOpenBill())) && getState().paymentState.paymentMethodData === step;
  };

/**
 * Every payment begins here. What is bought stays as it is now. Without a result nothing may be charged, and the guest
 * sees why.
 */
export const startPayment =
  (step: LastPaymentStep, whoKnows: Payment['whoKnows']): AppThunk<Promise<Payment | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    const purchase = purchaseOf(state);
    if (lacksCart(purchase)) {
      dispatch(endWithoutCart());
      return undefined;
    }
    const payment: Payment = {
      ...purchase,
      // That of an earlier try, by which only that one may be asked for.
      transactionId: null,
      id: nanoid(),
      visit: 1,
      guestId: selectUserData(state)?.id,
      pressedAt: serverNow(),
      money: 'settled',
      whoKnows,
      isHeld: purchase.flow === 'cart',
    };
    dispatch(actionDispatcher('PAYMENT_STARTED', payment));
    dispatch(setPaymentMethodData({ ...step, paymentId: payment.id }));
    if (payment.flow === 'cart') dispatch(setInProcessCartId(payment.cartId));
    return (await dispatch(mayBegin(payment, step))) ? payment : undefined;
  };

/** An online payment method: each press starts a payment, which `pay` then carries out. */
export const paymentMethod = <Data, Result>(
  whoKnows: Payment['whoKnows'],
  pay: (payment: Payment, data: Data) => AppThunk<Promise<Result>>,
) => {
  const press =
    (data: Data): AppThunk<Promise<Result | undefined>> =>
    async (dispatch) => {
      const step = { actionName: press, data };
      const payment = (await dispatch(preparePayment(step))) && (await dispatch(startPayment(step, whoKnows)));
      return payment ? dispatch(pay(payment, data)) : undefined;
    };
  return press;
};
