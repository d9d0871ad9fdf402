import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal } from '@/store/setters/modals';
import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { quickCheckTimeout } from '../rules/timeouts';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { askWhoKnows } from './askWhoKnows';
import { followPayment } from './followPayment';
import { markPaymentGivenUp, markPayment } from './markPayment';
import { webViewPaymentComplete } from './webViewPaymentComplete';

// How a gateway's page can end. None of it decides how the payment went: who knows is asked then.

/** A page ends once. What it says while it moves out comes too late, as does an answer given to the guest's question. */
const ending = (end: (payment: Payment) => AppThunk) => (): AppThunk => (dispatch, getState) => {
  const payment = selectPayment(getState());
  if (!getState().uiModalsState.isShowPaymentWebViewModal) return;
  dispatch(togglePaymentWebViewModal(false));
  // A receipt comes after the money: however it ends, the way to what was bought has begun.
  if (payment && payment.money !== 'taken') dispatch(end(payment));
};

/** The page has said that the guest has paid, or has come to its end without a word. */
export const completePage = ending(() => webViewPaymentComplete());

/** The page has said that the payment failed. It may say so as well while the gateway still waits for the bank. */
export const failPage = ending((payment) => (dispatch) => {
  dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
  dispatch(markPayment(payment, { isDeclined: true }));
  void dispatch(followPayment(payment, quickCheckTimeout));
});

/** The page could not be reached. The one before it may have taken the money. */
export const losePage = ending((payment) => (dispatch) => void dispatch(followPayment(payment, quickCheckTimeout)));

/** The guest has closed the page, and says that they have not paid. */
export const cancelPage = ending((payment) => (dispatch) => {
  dispatch(markPaymentGivenUp(payment));
  void dispatch(followPayment(payment, quickCheckTimeout));
});

/** The guest stays at the page, or is back at it. They may have paid in another app, of which it has not heard. */
export const askBehindPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const payment = selectPayment(getState());
  if (!payment || payment.money === 'taken') return;
  const { answer } = await askWhoKnows(payment);
  if (answer === 'paid' && isCurrentPayment(getState(), payment)) dispatch(completePage());
};
