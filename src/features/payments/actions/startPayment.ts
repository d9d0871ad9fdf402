import { nanoid } from '@reduxjs/toolkit';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId } from '@/store/setters/cart';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { earlierPayments, isUnderWay } from '../rules/openPayments';
import { purchaseOf } from '../rules/purchase';
import { verdictOf } from '../rules/verdict';
import { askEverybody } from './askWhoKnows';
import { confirmPayment, followPayment, resumePayment } from './followPayment';
import { settlePayment } from './notePayment';

interface Step<Data> {
  actionName: (data: Data, earlier?: Payment) => AppThunk<Promise<unknown>>;
  data: Data;
}

/** Nobody waits longer for a last look at an earlier payment, in milliseconds. Who has not paid is in a hurry. */
const patienceFor = ({ isGivenUp }: Payment) => (isGivenUp ? 2000 : 5000);

const lookAgain = (earlier: Payment) =>
  Promise.race([
    askEverybody(earlier),
    new Promise<'silence'>((resolve) => setTimeout(resolve, patienceFor(earlier), 'silence')),
  ]);

/**
 * An earlier payment for the same thing may have gone through after all: who knows is asked once more. If so, it is taken
 * over. False: this one must not begin.
 */
const mayBegin =
  <Data>(payment: Payment, step: Step<Data>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const earlier = earlierPayments(getState(), payment);
    if (earlier.length === 0) return true;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const answers = await Promise.all(earlier.map(lookAgain));
    if (!isUnderWay(getState(), payment)) return false;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));

    const verdicts = earlier.map((each, index) => verdictOf(each, answers[index] ?? 'silence'));
    earlier.filter((_, index) => verdicts[index] === 'refused').forEach((each) => dispatch(settlePayment(each)));
    const taken = earlier[verdicts.indexOf('taken')];
    const open = earlier[verdicts.indexOf('open')];
    if (taken) dispatch(confirmPayment(dispatch(resumePayment(taken))));
    else if (open) void dispatch(followPayment(dispatch(resumePayment(open, step))));
    return !taken && !open;
  };

/**
 * Every payment begins here, at the press. What is bought stays as it is now, also when the step is taken again: then it
 * is what the `earlier` one was for. Without a result nothing may be charged, and the guest sees why.
 */
export const startPayment =
  <Data>(step: Step<Data>, whoKnows: Payment['whoKnows'], earlier?: Payment): AppThunk<Promise<Payment | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    const purchase = earlier ?? purchaseOf(state);
    const payment: Payment = {
      isHeld: purchase.flow === 'cart',
      ...purchase,
      // An earlier try is asked for by these: each has its own.
      transactionId: null,
      cart_token: null,
      customerBillPaymentDetail: null,
      hostedToken: undefined,
      id: nanoid(),
      visit: 1,
      guestId: selectUserData(state)?.id,
      pressedAt: Date.now(),
      money: 'settled',
      whoKnows,
      isUnasked: false,
      isGivenUp: false,
    };
    dispatch(actionDispatcher('PAYMENT_STARTED', payment));
    dispatch(setPaymentMethodData({ ...step, paymentId: payment.id }));
    if (payment.flow === 'cart') dispatch(setInProcessCartId(payment.cartId));
    return (await dispatch(mayBegin(payment, step))) ? payment : undefined;
  };
