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

interface GatewayAnswer {
  bankForm?: { redirectForm?: object };
  deepLinkInfo?: { deepLink?: string };
  callBackUrl?: string;
}
interface ProcessReply {
  process_transaction?: { body?: GatewayAnswer };
}

const readBankForm = ({ bankForm }: GatewayAnswer): unknown => ({ ...bankForm?.redirectForm });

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
  (method: object, started: Payment, readPage = readBankForm): AppThunk<Promise<ProcessTransactionSuccessData>> =>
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
    const page = { webUrl: readPage(answer), isPaytmPayment: true, isHdfcPayment: false };
    dispatch(goToGateway(payment, page, answer.deepLinkInfo?.deepLink));
    return page;
  };
