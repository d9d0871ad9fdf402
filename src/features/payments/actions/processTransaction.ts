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
import type { OutcomeSource, StartedPayment } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { flows } from '../rules/flows';
import { purchaseOf } from '../rules/purchase';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askGateway } from './askGateway';
import { onPaymentError, onPaymentException } from './onPaymentError';
import { openPayment, settlePayment } from './openPayments';
import { showUnconfirmed } from './showUnconfirmed';

interface GatewayAnswer {
  bankForm?: { redirectForm?: object };
  deepLinkInfo?: { deepLink?: string };
  callBackUrl?: string;
}
interface ProcessReply {
  process_transaction?: { body?: GatewayAnswer };
}

const bankFormIn = ({ bankForm }: GatewayAnswer): unknown => ({ ...bankForm?.redirectForm });

/** A charge has failed. Without a word from the server, money may have moved all the same. */
export const failCharge =
  (result: ApiResult, whoKnows: OutcomeSource): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    if (isSilence(result)) dispatch(showUnconfirmed(whoKnows));
    else await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
  };

/** The guest goes on at the gateway: on its page, unless another app is opened. */
export const goToGateway =
  (page: ProcessTransactionSuccessData, hasPage = true): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_SUCCESS', page));
    dispatch(webViewPaymentStarted());
    if (hasPage) dispatch(togglePaymentWebViewModal(true));
  };

const openUpiApp =
  (link: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(upiAppPaymentStarted());
    try {
      await appLinks.open(link);
      dispatch(setCheckingUpiPaymentState(true));
      dispatch(upiAppPaymentCompleted());
    } catch (error) {
      dispatch(upiAppPaymentFailed());
      dispatch(webViewPaymentFailed());
      // Nobody can have paid where no app was opened.
      dispatch(settlePayment(pressedState(getState())));
      dispatch(onPaymentException(error, label('unable_to_open_upi_app', 'Unable to open UPI app')));
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    }
  };

const sendMethod =
  (method: object): AppThunk<Promise<ApiResult<ProcessReply>>> =>
  (_, getState) => {
    const purchase = purchaseOf(pressedState(getState()));
    const fields = {
      ...method,
      ...flows[purchase.flow].processFields(purchase),
      ...(purchase.voucher && { paytm_order_id: purchase.cart_token }),
    };
    return askGateway('process_paytm_transaction', purchase, fields);
  };

/** Pays the open transaction with the chosen method. Rejects when the guest has been told of a failure, or has left. */
export const processTransaction =
  (method: object, payment: StartedPayment, pageIn = bankFormIn): AppThunk<Promise<ProcessTransactionSuccessData>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    const pressed = pressedState(getState());
    const chargedAt = dispatch(openPayment('gateway'));
    const result = await dispatch(sendMethod(method));
    if (isRefusal(result)) dispatch(settlePayment(pressed, chargedAt));
    if (!isUnderWay(getState(), payment)) return Promise.reject(result);
    if (!result.success) {
      await dispatch(failCharge(result, 'gateway'));
      return Promise.reject(result);
    }

    const answer = result.data.process_transaction?.body ?? {};
    const deepLink = answer.deepLinkInfo?.deepLink;
    const page = { webUrl: pageIn(answer), isPaytmPayment: true, isHdfcPayment: false };
    dispatch(goToGateway(page, !deepLink));
    if (deepLink) void dispatch(openUpiApp(deepLink));
    return page;
  };
