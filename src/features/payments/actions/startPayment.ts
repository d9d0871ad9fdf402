import { nanoid } from '@reduxjs/toolkit';
import { serverNow } from '@/platform/serverClock';
import { soon } from '@/shell/soon';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId } from '@/store/setters/cart';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isPass } from '../rules/flows';
import { lacksCart } from '../rules/purchase';
import { verdictOf } from '../rules/verdict';
import { lastLook } from '../rules/waits';
import { earlierPayments } from '../selectors/openPayments';
import { selectIsCartBehind } from '../selectors/isCartBehind';
import { isUnderWay } from '../selectors/paymentInProgress';
import { purchaseOf } from '../selectors/purchaseOf';
import { askEverybody } from './askWhoKnows';
import { confirmPayment, followPayment, resumePayment } from './followPayment';
import { settlePayment } from './notePayment';
import { endWithoutCart } from './onPaymentError';
import { askForPass, tellOfOwnedPass } from './ownedPass';
import { askForBillNews, joinOpenBill, returnToTable } from './tableBill';

interface Step<Data> {
  actionName: (data: Data) => AppThunk<Promise<unknown>>;
  data: Data;
}

/** Who has said that they have not paid hardly waits: a gateway is asked for one of several payments at a time. */
const lookAgain = (earlier: Payment) => soon(askEverybody(earlier), earlier.isGivenUp ? undefined : lastLook);

/**
 * An earlier payment for the same thing may have gone through after all: who knows is asked once more. If so, it is taken
 * over. A table may have been settled by others, a pass bought on another phone. False: this one must not begin.
 */
const mayBegin =
  <Data>(payment: Payment, step: Step<Data>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { flow } = payment;
    const earlier = earlierPayments(getState(), payment);
    if (earlier.length === 0 && flow !== 'table' && !isPass(flow)) return true;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const asked = isPass(flow) ? dispatch(askForPass(payment)) : dispatch(askForBillNews(payment));
    const answers = await Promise.all(earlier.map(lookAgain));
    const news = await asked;
    if (!isUnderWay(getState(), payment)) return false;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));

    const verdicts = earlier.map((each, index) => verdictOf(each, answers[index] ?? 'silence'));
    earlier.filter((_, index) => verdicts[index] === 'refused').forEach((each) => dispatch(settlePayment(each)));
    const taken = earlier[verdicts.indexOf('taken')];
    const open = earlier[verdicts.indexOf('open')];
    if (taken) dispatch(confirmPayment(dispatch(resumePayment(taken))));
    else if (news === 'owned') dispatch(tellOfOwnedPass());
    else if (news) dispatch(returnToTable(news));
    else if (open) void dispatch(followPayment(dispatch(resumePayment(open, step))));
    // The cart may have changed since the guest has seen its sum: the new one comes first.
    return !taken && !news && !open && !selectIsCartBehind(getState());
  };

/**
 * Every payment begins here, at the press. What is bought stays as it is now. Without a result nothing may be charged, and
 * the guest sees why.
 */
export const startPayment =
  <Data>(step: Step<Data>, whoKnows: Payment['whoKnows']): AppThunk<Promise<Payment | undefined>> =>
  async (dispatch, getState) => {
    // An order has done both before its turn, in which the cart can't be sent.
    if (whoKnows !== 'order') {
      // The payment before it ends: what becomes known of that one would else be told about this one.
      dispatch(setPaymentMethodData(step));
      const isJoined = await dispatch(joinOpenBill());
      // Another press has come meanwhile.
      if (!isJoined || getState().paymentState.paymentMethodData !== step) return undefined;
    }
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
