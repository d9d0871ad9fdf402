import type { PaytmBalance } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import type { PaymentOperation } from '../rules/getApiUrl';
import { purchaseOf } from '../selectors/purchaseOf';
import { askGateway } from './askGateway';
import { markPayment } from './markPayment';
import { onPaymentError, refusalText } from './onPaymentError';
import { processTransaction } from './processTransaction';
import { paymentMethod } from './startPayment';

const ask =
  <Body>(operation: PaymentOperation, fields = {}): AppThunk<ReturnType<typeof askGateway<Body>>> =>
  (_, getState) =>
    askGateway<Body>(operation, purchaseOf(getState()), fields);

/** Has a code sent to the owner of the wallet. */
export const getPaytmOtp =
  (owner: {
    mobileNumber: string;
    countryCallingCode: string;
  }): AppThunk<Promise<{ apiResponse: boolean; message?: string }>> =>
  async (dispatch) => {
    const fields = { mobile_number: owner.mobileNumber, country_code: owner.countryCallingCode };
    const result = await dispatch(ask('send_paytm_otp', fields));
    if (result.success) return { apiResponse: true };
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return { apiResponse: false, message: refusalText(result) };
  };

/** True, or why the code was not taken. */
export const validatePaytmOTP =
  (otp: string): AppThunk<Promise<string | true>> =>
  async (dispatch) => {
    const result = await dispatch(ask('validate_paytm_otp', { otp }));
    if (result.success) return true;
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return refusalText(result);
  };

/** Reads what is in the linked wallet. */
export const fetchPaytmBalance = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { transactionId } = getState().paymentState;
  dispatch(actionDispatcher('FETCH_PAYTM_BALANCE_REQUEST'));
  const result = await dispatch(
    ask<{ paytm_response?: { body?: { balanceInfo?: PaytmBalance } } }>('fetch_paytm_wallet_balance'),
  );
  if (!result.success) await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  // Another way to pay has opened one of its own meanwhile, for which no wallet is linked.
  if (getState().paymentState.transactionId !== transactionId) return;
  const balance = result.data?.paytm_response?.body?.balanceInfo ?? {};
  dispatch(
    result.success
      ? actionDispatcher('FETCH_PAYTM_BALANCE_SUCCESS', balance)
      : actionDispatcher('FETCH_PAYTM_BALANCE_FAILURE'),
  );
};

/** Pays from the wallet, with the transaction that linked it. */
export const processPaytmWalletTransaction = paymentMethod(
  'gateway',
  (payment, data: { payment_method_id: ServerId | null }) => async (dispatch, getState) => {
    const { transactionId } = getState().paymentState;
    // The cart has changed since: the guest links the wallet anew, and sees the new sum before they pay.
    if (!transactionId) return void dispatch(togglePaytmLoginModal(true));
    const linked = dispatch(markPayment(payment, { transactionId }));
    return dispatch(processTransaction(data, linked, ({ callBackUrl }) => callBackUrl));
  },
);
