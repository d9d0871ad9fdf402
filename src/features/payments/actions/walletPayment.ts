import type { PaytmBalance, ProcessTransactionSuccessData } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { purchaseOf } from '../selectors/purchaseOf';
import { callGateway } from './callGateway';
import { markPayment } from './markPayment';
import { onPaymentError, refusalText } from './onPaymentError';
import { processTransaction } from './processTransaction';
import { startOnlinePayment } from './startPayment';

export interface WalletOwner {
  mobileNumber: string;
  countryCallingCode: string;
}

interface BalanceReply {
  paytm_response?: { body?: { balanceInfo?: PaytmBalance } };
}

/** Asks the gateway to send a login code to the wallet's owner. */
export const getPaytmOtp =
  (owner: WalletOwner): AppThunk<Promise<{ apiResponse: boolean; message?: string }>> =>
  async (dispatch, getState) => {
    const result = await callGateway('send_paytm_otp', purchaseOf(getState()), {
      mobile_number: owner.mobileNumber,
      country_code: owner.countryCallingCode,
    });
    if (result.success) return { apiResponse: true };
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return { apiResponse: false, message: refusalText(result) };
  };

/** Resolves to true, or to the reason why the code was refused. */
export const validatePaytmOTP =
  (otp: string): AppThunk<Promise<string | true>> =>
  async (dispatch, getState) => {
    const result = await callGateway('validate_paytm_otp', purchaseOf(getState()), { otp });
    if (result.success) return true;
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return refusalText(result);
  };

/** Loads the balance of the wallet that the guest has linked to the current transaction. */
export const fetchPaytmBalance = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { transactionId } = getState().paymentState;
  dispatch(actionDispatcher('FETCH_PAYTM_BALANCE_REQUEST'));
  const result = await callGateway<BalanceReply>('fetch_paytm_wallet_balance', purchaseOf(getState()));
  if (!result.success) await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  // If the transaction was replaced or cleared during the request, the wallet is no longer linked.
  if (getState().paymentState.transactionId !== transactionId) return;
  if (result.success) {
    dispatch(actionDispatcher('FETCH_PAYTM_BALANCE_SUCCESS', result.data.paytm_response?.body?.balanceInfo ?? {}));
  } else {
    dispatch(actionDispatcher('FETCH_PAYTM_BALANCE_FAILURE'));
  }
};

/** Pays with the transaction that was opened when the guest linked the wallet. */
export const processPaytmWalletTransaction =
  (data: { payment_method_id: ServerId | null }): AppThunk<Promise<ProcessTransactionSuccessData | undefined>> =>
  async (dispatch, getState) => {
    const payment = await dispatch(
      startOnlinePayment({ actionName: processPaytmWalletTransaction, data, whoKnows: 'gateway' }),
    );
    if (!payment) return undefined;
    const { transactionId } = getState().paymentState;
    // The cart has changed since the wallet was linked, so the guest has to link it again. They see the new amount
    // before they press the pay button.
    if (!transactionId) {
      dispatch(togglePaytmLoginModal(true));
      return undefined;
    }
    const linkedPayment = dispatch(markPayment(payment, { transactionId }));
    return dispatch(processTransaction(data, linkedPayment, { isWallet: true }));
  };
