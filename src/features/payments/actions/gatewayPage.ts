import { togglePaymentWebViewModal } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { followPayment } from './followPayment';
import { giveUpPayment, settlePayment } from './notePayment';
import { showFailure } from './showUnconfirmed';
import { webViewPaymentComplete } from './webViewPaymentComplete';

// How a gateway's page can end.

/** A page ends once. What it says while it moves out comes too late, as does an answer given to the guest's question. */
const ending = (end: (payment: Payment) => AppThunk) => (): AppThunk => (dispatch, getState) => {
  const payment = selectPayment(getState());
  if (!getState().uiModalsState.isShowPaymentWebViewModal) return;
  dispatch(togglePaymentWebViewModal(false));
  // A receipt comes after the money: however it ends, the payment went through.
  if (payment) dispatch(payment.money === 'taken' ? webViewPaymentComplete() : end(payment));
};

export const completePage = ending(() => webViewPaymentComplete());

/** The page has come to its end without a word: what was paid for tells how it went. */
export const breakPage = ending(() => webViewPaymentComplete({ hasPageSpoken: false }));

/** So long the gateway may need to agree with its page, in milliseconds: who has not paid is in a hurry. */
const slowestNo = 1500;

/** The page has said that the payment failed. It may say so as well while the gateway still waits for the bank. */
export const failPage = ending((payment) => (dispatch) => {
  if (payment.whoKnows === 'gateway') {
    dispatch(giveUpPayment(payment));
    return void dispatch(followPayment(payment, slowestNo));
  }
  dispatch(settlePayment(payment));
  dispatch(webViewPaymentFailed());
  dispatch(showFailure());
});

/** The page could not be reached. The one before it may have taken the money. */
export const losePage = ending((payment) => (dispatch) => void dispatch(followPayment(payment)));

/** The guest has closed the page, and says that they have not paid. */
export const cancelPage = ending((payment) => (dispatch) => {
  dispatch(giveUpPayment(payment));
  void dispatch(followPayment(payment));
});
