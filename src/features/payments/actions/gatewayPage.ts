import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal } from '@/store/setters/modals';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { markPayment, markPaymentGivenUp } from './markPayment';
import { pollPaymentOutcome } from './pollPaymentOutcome';
import { queryPaymentOutcome } from './queryPaymentOutcome';
import { webViewPaymentComplete } from './webViewPaymentComplete';

// The ways in which a gateway's page can end. None of them says reliably whether the guest has paid, so the app then
// asks the gateway or the platform.

/** Closes the page and returns its payment, or `undefined` if there is nothing left to check. */
const closePage = (): AppThunk<Payment | undefined> => (dispatch, getState) => {
  // Messages and presses can arrive after the page has closed.
  if (!getState().uiModalsState.isShowPaymentWebViewModal) return undefined;
  dispatch(togglePaymentWebViewModal(false));
  const payment = selectCurrentPayment(getState());
  // A receipt is only shown once the money is taken, and then the app is already waiting for what was bought.
  return payment?.money === 'taken' ? undefined : payment;
};

/** Called if the page reports a success, or if the guest may have paid without the page reporting it. */
export const completePage = (): AppThunk => (dispatch) => {
  if (dispatch(closePage())) dispatch(webViewPaymentComplete());
};

/** Called if the page reports a failure. The gateway may still be waiting for the bank. */
export const failPage = (): AppThunk => (dispatch) => {
  const payment = dispatch(closePage());
  if (!payment) return;
  dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
  dispatch(markPayment(payment, { isDeclined: true }));
  void dispatch(pollPaymentOutcome(payment, 'soon'));
};

/** Called if the page can't be loaded or crashes. The guest may have paid before that. */
export const closeBrokenPage = (): AppThunk => (dispatch) => {
  const payment = dispatch(closePage());
  if (payment) void dispatch(pollPaymentOutcome(payment, 'soon'));
};

/** Called if the guest closes the page and confirms that they want to cancel the payment. */
export const cancelPage = (): AppThunk => (dispatch) => {
  const payment = dispatch(closePage());
  if (!payment) return;
  dispatch(markPaymentGivenUp(payment));
  void dispatch(pollPaymentOutcome(payment, 'soon'));
};

/** Closes the page if the guest has already paid, for example in their bank's app, and the page hasn't noticed. */
export const completePageIfPaid = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const payment = selectCurrentPayment(getState());
  if (!payment || payment.money === 'taken') return;
  const { answer } = await queryPaymentOutcome(payment);
  if (answer === 'paid' && isCurrentPayment(getState(), payment)) dispatch(completePage());
};
