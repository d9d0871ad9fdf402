import type { PaytmBalance } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import type { PaymentOperation } from '../rules/getApiUrl';
import { purchaseOf } from '../selectors/purchaseOf';
import { callGateway } from './callGateway';
import { markPayment } from './markPayment';
import { onPaymentError, refusalText } from './onPaymentError';
import { processTransaction } from './processTransaction';
import { createPaymentAction } from './startPayment';

export interface WalletOwner {
  mobileNumber: string;
  countryCallingCode: string;
}

interface BalanceReply {
  paytm_response?: { body?: { balanceInfo?: PaytmBalance } };
}

const callForCurrentPurchase =
  <Body>(operation: PaymentOperation, fields = {}): AppThunk<ReturnType<typeof callGateway<Body>>> =>
  (_, getState) =>
    callGateway<Body>(operation, purchaseOf(getState()), fields);

/** Asks the gateway to send a login code to the wallet's owner. */
export const getPaytmOtp =
  (owner: WalletOwner): AppThunk<Promise<{ apiResponse: boolean; message?: string }>> =>
  async (dispatch) => {
    const fields = { mobile_number: owner.mobileNumber, country_code: owner.countryCallingCode };
    const result = await dispatch(callForCurrentPurchase('send_paytm_otp', fields));
    if (result.success) return { apiResponse: true };
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return { apiResponse: false, message: refusalText(result) };
  };

/** Resolves to true, or to the reason why the code was refused. */
export const validatePaytmOTP =
  (otp: string): AppThunk<Promise<string | true>> =>
  async (dispatch) => {
    const result = await dispatch(callForCurrentPurchase('validate_paytm_otp', { otp }));
    if (result.success) return true;
    await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
    return refusalText(result);
  };

export const fetchPaytmBalance = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { transactionId } = getState().paymentState;
  dispatch(actionDispatcher('FETCH_PAYTM_BALANCE_REQUEST'));
  const result = await dispatch(callForCurrentPurchase<BalanceReply>('fetch_paytm_wallet_balance'));
  if (!result.success) await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  // The transaction has been replaced or cleared since the request, so the wallet is no longer linked.
  if (getState().paymentState.transactionId !== transactionId) return;
  const balance = result.data?.paytm_response?.body?.balanceInfo ?? {};
  dispatch(
    result.success
      ? actionDispatcher('FETCH_PAYTM_BALANCE_SUCCESS', balance)
      : actionDispatcher('FETCH_PAYTM_BALANCE_FAILURE'),
  );
};

/** Pays with the transaction that was opened when the guest linked the wallet. */
export const processPaytmWalletTransaction = createPaymentAction(
  'gateway',
  (payment, data: { payment_method_id: ServerId | null }) => async (dispatch, getState) => {
    const { transactionId } = getState().paymentState;
    // The cart has changed since the wallet was linked, so the guest has to link it again. They see the new amount
    // before they press the pay button.
    if (!transactionId) return void dispatch(togglePaytmLoginModal(true));
    const linked = dispatch(markPayment(payment, { transactionId }));
    return dispatch(processTransaction(data, linked, ({ callBackUrl }) => callBackUrl));
  },
);
