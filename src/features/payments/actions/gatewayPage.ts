import { showUnconfirmed } from '@/features/orders/actions/showUnconfirmed';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { togglePaymentWebViewModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isUnderWay } from '../rules/startedPayment';
import { askTransactionStatus } from './transactionStatus';
import { confirmPayment, webViewPaymentComplete } from './webViewPaymentComplete';

// How a gateway's page can end. A receipt comes after the money: however it ends, the payment went through.

const selectPage = ({ paymentState }: RootState) => paymentState.processTransactionSuccessData ?? {};

const close = () => togglePaymentWebViewModal(false);

export const completePage = (): AppThunk => (dispatch) => {
  void dispatch(webViewPaymentComplete());
  dispatch(close());
};

const fail = (): AppThunk => (dispatch) => {
  dispatch(webViewPaymentFailed());
  dispatch(toggleTransactionFailedModal({ isVisible: true, message: '', showTwoButtons: true }));
};

/** The page itself has said that the payment failed. */
export const failPage = (): AppThunk => (dispatch, getState) => {
  if (selectPage(getState()).isReceipt) return dispatch(completePage());
  dispatch(fail());
  dispatch(close());
};

const leaveOpen = (): AppThunk => (dispatch, getState) => {
  const { isPaytmPayment, isHdfcPayment } = selectPage(getState());
  dispatch(webViewPaymentFailed());
  dispatch(showUnconfirmed(isPaytmPayment || isHdfcPayment ? 'gateway' : 'flow'));
};

/** The page could not be reached. The one before it may have taken the money. */
export const losePage = (): AppThunk => (dispatch, getState) => {
  if (selectPage(getState()).isReceipt) return dispatch(completePage());
  dispatch(close());
  dispatch(leaveOpen());
};

/** The guest has closed the page, maybe after paying: a gateway that can be asked is asked once. */
export const cancelPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isPaytmPayment, isHdfcPayment } = selectPage(getState());
  const { payment } = getState().paymentState.paymentMethodData;
  dispatch(close());
  if (!payment || !(isPaytmPayment || isHdfcPayment)) return dispatch(fail());

  dispatch(actionDispatcher(ActionTypes.CHECKING_PAYMENT_STATUS_REQUEST));
  const { outcome } = await dispatch(askTransactionStatus());
  if (!isUnderWay(getState(), payment)) return;
  dispatch(actionDispatcher(ActionTypes.CHECKING_PAYMENT_STATUS_SUCCESS));
  if (outcome === 'paid') return dispatch(confirmPayment());
  dispatch(outcome === 'silence' ? leaveOpen() : fail());
};
