import { isRefusal, isSilence } from '@/api/answers';
import type { ApiResult } from '@/api/client';
import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { appLinks } from '@/platform/appLinks';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal } from '@/store/setters/modals';
import {
  setCheckingUpiPaymentState,
  upiAppPaymentCompleted,
  upiAppPaymentFailed,
  upiAppPaymentStarted,
  webViewPaymentFailed,
  webViewPaymentStarted,
} from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isPass } from '../rules/flows';
import { pageRequest } from '../rules/gatewayPage';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { callGateway } from './callGateway';
import { markPayment, markPaymentSettled } from './markPayment';
import { onPaymentError, onPaymentException } from './onPaymentError';
import { pollPaymentOutcome } from './pollPaymentOutcome';

interface GatewayAnswer {
  bankForm?: { redirectForm?: object };
  deepLinkInfo?: { deepLink?: string };
  callBackUrl?: string;
}
interface ProcessReply {
  process_transaction?: { body?: GatewayAnswer };
}

const bankFormIn = ({ bankForm }: GatewayAnswer): unknown => ({ ...bankForm?.redirectForm });

/** If the server didn't respond to a charge, the money may have been taken anyway, so this starts polling. */
export const onChargeError =
  (result: ApiResult, payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    if (isSilence(result)) void dispatch(pollPaymentOutcome(payment));
    else await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
  };

const openUpiApp =
  (link: string, payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(upiAppPaymentStarted());
    try {
      await appLinks.open(link);
      dispatch(setCheckingUpiPaymentState(true));
      dispatch(upiAppPaymentCompleted());
    } catch (error) {
      dispatch(upiAppPaymentFailed());
      dispatch(webViewPaymentFailed());
      // The guest can't have paid, because no app was opened.
      dispatch(markPaymentSettled(payment));
      dispatch(onPaymentException(error, label('unable_to_open_upi_app', 'Unable to open UPI app')));
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    }
  };

/** Opens a UPI app or the gateway's page. If the gateway sent neither, checks whether the guest has already paid. */
export const goToGateway =
  (payment: Payment, page: ProcessTransactionSuccessData, appLink?: string): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_SUCCESS', page));
    dispatch(webViewPaymentStarted());
    if (appLink) void dispatch(openUpiApp(appLink, payment));
    else if (pageRequest(page)) dispatch(togglePaymentWebViewModal(true));
    else void dispatch(pollPaymentOutcome(payment));
  };

/** Pays the open transaction with the chosen method. Rejects if the guest has left, or after handling an error. */
export const processTransaction =
  (method: object, started: Payment, pageIn = bankFormIn): AppThunk<Promise<ProcessTransactionSuccessData>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    const payment = dispatch(markPayment(started, { money: 'asked for' }));
    const result = await callGateway<ProcessReply>('process_paytm_transaction', payment, {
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

    const answer = result.data.process_transaction?.body ?? {};
    const page = { webUrl: pageIn(answer), isPaytmPayment: true, isHdfcPayment: false };
    dispatch(goToGateway(payment, page, answer.deepLinkInfo?.deepLink));
    return page;
  };
