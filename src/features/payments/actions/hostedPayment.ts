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
import { createPaymentAction } from './startPayment';

const paymentViaHdfc =
  (payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await appPostRequest<{ token: string; callurl: string }>(ApiEndpoints.init_hdfcTransaction(), {
      ...payment.cart,
      payment_method_id: getState().paymentState.selectedPaymentOption,
      token: payment.cartUUID,
    });
    if (!isCurrentPayment(getState(), payment)) return;
    if (!result.success) {
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
      return dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    }
    const { token, callurl } = result.data;
    dispatch(actionDispatcher('SET_CART_UUID', token));
    const opened = dispatch(markPayment(payment, { money: 'asked for', hostedToken: token }));
    dispatch(goToGateway(opened, { webUrl: callurl, isPaytmPayment: false, isHdfcPayment: true }));
  };

/**
 * Opens the gateway's own page, where the guest chooses a payment method. Ignores the token, because RETRY would pass
 * an old one. The payment's record has the current one.
 */
export const paymentViaHDFCGetway = createPaymentAction(
  'gateway',
  (payment, _: { token: string | null }) => async (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    if (payment.providers.includes(HDFC_OPTION)) await dispatch(paymentViaHdfc(payment));
  },
);
