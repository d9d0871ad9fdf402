import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { HDFC_OPTION } from '@/constants/appConstants';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { goToGateway } from './goToGateway';
import { markPayment } from './markPayment';
import { onPaymentError } from './onPaymentError';
import { startOnlinePayment } from './startPayment';

interface Reply {
  /** Identifies the payment in requests for its status. */
  token: string;
  /** The address of the gateway's page. */
  callurl: string;
}

/** Asks the server to prepare the payment, and opens the gateway's page. */
const paymentViaHdfc =
  (payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await appPostRequest<Reply>(ApiEndpoints.init_hdfcTransaction(), {
      ...payment.cart,
      payment_method_id: getState().paymentState.selectedPaymentOption,
      token: payment.cartUUID,
    });
    // The guest has left this payment or started another one.
    if (!isCurrentPayment(getState(), payment)) return;
    if (!result.success) {
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
      return dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    }
    const { token, callurl } = result.data;
    dispatch(actionDispatcher('SET_CART_UUID', token));
    // From now on, the guest can pay on the page, so the payment has to be checked.
    const updated = dispatch(markPayment(payment, { money: 'asked for', hostedToken: token }));
    dispatch(goToGateway(updated, { webUrl: callurl, isPaytmPayment: false, isHdfcPayment: true }));
  };

/**
 * Opens the gateway's own page, where the guest chooses a payment method. Doesn't use the token that callers pass,
 * because RETRY would pass an old one. The payment's record has the current one.
 */
export const paymentViaHDFCGetway =
  (data: { token: string | null }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: paymentViaHDFCGetway, data, whoKnows: 'gateway' }));
    if (!payment) return;
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    if (payment.providers.includes(HDFC_OPTION)) await dispatch(paymentViaHdfc(payment));
  };
