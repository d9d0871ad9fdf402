import { isRefusal, isSilence } from '@/api/answers';
import type { ApiResult } from '@/api/results';
import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isPass } from '../rules/flows';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { callGateway } from './callGateway';
import { goToGateway } from './goToGateway';
import { markPayment, markPaymentSettled } from './markPayment';
import { onPaymentError } from './onPaymentError';
import { pollPaymentOutcome } from './pollPaymentOutcome';

interface Reply {
  process_transaction?: {
    body?: {
      bankForm?: { redirectForm?: object };
      deepLinkInfo?: { deepLink?: string };
      callBackUrl?: string;
    };
  };
}

/** If the server didn't respond to a charge, the money may have been taken anyway, so this starts polling. */
export const onChargeError =
  (result: ApiResult, payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    if (isSilence(result)) void dispatch(pollPaymentOutcome(payment));
    else await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
  };

/** Pays the open transaction with the chosen method. Rejects if the guest has left, or after handling an error. */
export const processTransaction =
  (method: object, started: Payment, { isWallet = false } = {}): AppThunk<Promise<ProcessTransactionSuccessData>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    const payment = dispatch(markPayment(started, { money: 'asked for' }));
    const result = await callGateway<Reply>('process_paytm_transaction', payment, {
      ...method,
      ...(!isPass(payment.flow) && payment.cart),
      ...(payment.voucher && { paytm_order_id: payment.cart_token }),
    });
    if (isRefusal(result)) dispatch(markPaymentSettled(payment));
    if (!isCurrentPayment(getState(), payment)) return Promise.reject(result);
    if (!result.success) {
      await dispatch(onChargeError(result, payment));
      return Promise.reject(result);
    }

    const { bankForm, callBackUrl, deepLinkInfo } = result.data.process_transaction?.body ?? {};
    // The wallet's page has an ordinary address. The other pages are opened with a form for the bank.
    const webUrl = isWallet ? callBackUrl : { ...bankForm?.redirectForm };
    const page = { webUrl, isPaytmPayment: true, isHdfcPayment: false };
    dispatch(goToGateway(payment, page, deepLinkInfo?.deepLink));
    return page;
  };
