import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { OutcomeSource } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askWhoKnows } from './askWhoKnows';
import { settlePayment, weighAnswer } from './openPayments';
import { onSelectBank } from './paytmPayments';
import { showUnconfirmed } from './showUnconfirmed';
import { confirmPayment, webViewPaymentComplete } from './webViewPaymentComplete';

// How a gateway's page can end. A receipt comes after the money: however it ends, the payment went through.

const selectPage = ({ paymentState }: RootState) => paymentState.processTransactionSuccessData ?? {};

const close = () => togglePaymentWebViewModal(false);

/** A page ends once. What it says while it moves out comes too late, as does an answer given to the guest's question. */
const ending =
  <Result>(end: () => AppThunk<Result>) =>
  (): AppThunk<Result | undefined> =>
  (dispatch, getState) =>
    getState().uiModalsState.isShowPaymentWebViewModal ? dispatch(end()) : undefined;

export const completePage = ending((): AppThunk => (dispatch) => {
  void dispatch(webViewPaymentComplete());
  dispatch(close());
});

/** The page has come to its end without a word: what was paid for tells how it went. */
export const breakPage = ending((): AppThunk => (dispatch, getState) => {
  const hasPageSpoken = Boolean(selectPage(getState()).isReceipt);
  void dispatch(webViewPaymentComplete({ hasPageSpoken }));
  dispatch(close());
});

const fail = (): AppThunk => (dispatch, getState) => {
  dispatch(settlePayment(pressedState(getState())));
  dispatch(webViewPaymentFailed());
  dispatch(toggleTransactionFailedModal({ isVisible: true, message: '', showTwoButtons: true }));
};

/** The page itself has said that the payment failed. */
export const failPage = ending((): AppThunk => (dispatch, getState) => {
  if (selectPage(getState()).isReceipt) return dispatch(completePage());
  dispatch(fail());
  dispatch(close());
});

/** The gateway itself, where it can be asked. */
const selectWhoKnows = (state: RootState): OutcomeSource => {
  const { isPaytmPayment, isHdfcPayment } = selectPage(state);
  return isPaytmPayment || isHdfcPayment ? 'gateway' : 'flow';
};

const leaveOpen = (): AppThunk => (dispatch, getState) => {
  dispatch(webViewPaymentFailed());
  dispatch(showUnconfirmed(selectWhoKnows(getState())));
};

/** The page could not be reached. The one before it may have taken the money. */
export const losePage = ending((): AppThunk => (dispatch, getState) => {
  if (selectPage(getState()).isReceipt) return dispatch(completePage());
  dispatch(close());
  dispatch(leaveOpen());
});

/**
 * The guest has closed the page, maybe after paying: whoever knows is asked once. Cards, wallets and UPI payments can be
 * confirmed in another app, so that "not yet" says nothing; a bank's page can only be paid on while it is open.
 */
export const cancelPage = ending((): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { payment, actionName } = getState().paymentState.paymentMethodData;
  dispatch(close());
  if (!payment) return dispatch(fail());

  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
  const pressed = pressedState(getState());
  const question = { source: selectWhoKnows(getState()), pressed, hostedToken: payment.hostedToken };
  const outcome = dispatch(weighAnswer(pressed, (await askWhoKnows(question)).outcome));
  if (!isUnderWay(getState(), payment)) return;
  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
  if (outcome === 'paid') return dispatch(confirmPayment({ isTaken: true }));
  const isNo = outcome === 'refused' || (outcome === 'pending' && actionName === onSelectBank);
  dispatch(isNo ? fail() : leaveOpen());
});
