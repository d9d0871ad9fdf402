import { actionDispatcher } from '@/store/actionDispatcher';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';
import { selectOpenPayment, stateAtPress } from '../rules/openPayment';
import { showUnconfirmed } from './showUnconfirmed';
import { confirmPayment } from './webViewPaymentComplete';

/**
 * Tells a guest who is about to pay that an earlier payment for the same thing is still open, maybe from before the app
 * was closed. "Retry" then asks how that went. False: there is none.
 */
export const warnOfOpenPayment = (): AppThunk<boolean> => (dispatch, getState) => {
  const open = selectOpenPayment(getState());
  if (!open) return false;
  const { transactionId, cart_token, customerBillPaymentDetail } = open.pressed.paymentState;
  const transaction = { transactionId, cart_token, customerBillPaymentDetail };
  dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_SUCCESS', transaction));
  const payment = { state: stateAtPress(getState(), open), hostedToken: open.hostedToken };
  const data = { isTaken: true };
  dispatch(
    setPaymentMethodData(open.isTaken ? { actionName: confirmPayment, data, payment, charge: {} } : { payment }),
  );
  dispatch(showUnconfirmed(open.isTaken ? 'step' : open.whoKnows));
  return true;
};
