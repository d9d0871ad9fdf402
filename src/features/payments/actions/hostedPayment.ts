import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { HDFC_OPTION } from '@/constants/appConstants';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { StartedPayment } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { lacksCart, purchaseOf } from '../rules/purchase';
import { isUnderWay } from '../rules/startedPayment';
import { reportEmptyCart } from './initiatePaytmTransaction';
import { onPaymentError } from './onPaymentError';
import { openPayment } from './openPayments';
import { goToGateway } from './processTransaction';
import { startPayment } from './startPayment';

const paymentViaHdfc =
  (payment: StartedPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const purchase = purchaseOf(payment.state);
    dispatch(actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', null));
    if (lacksCart(purchase)) return dispatch(reportEmptyCart());

    const result = await appPostRequest<{ token: string; callurl: string }>(ApiEndpoints.init_hdfcTransaction(), {
      ...purchase.cart,
      payment_method_id: payment.state.paymentState.selectedPaymentOption,
      token: purchase.cartUUID,
    });
    if (!isUnderWay(getState(), payment)) return;
    if (!result.success) {
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
      return dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    }
    const { token, callurl } = result.data;
    const step = { ...getState().paymentState.paymentMethodData, payment: { ...payment, hostedToken: token } };
    dispatch(actionDispatcher('SET_PAYMENT_METHOD_DATA', step));
    dispatch(actionDispatcher('SET_CART_UUID', token));
    dispatch(openPayment('gateway'));
    dispatch(goToGateway({ webUrl: callurl, isPaytmPayment: false, isHdfcPayment: true }));
  };

/** Pays on the gateway's own page, where the guest chooses how. */
export const paymentViaHDFCGetway =
  (data: { token: string | null }, earlier?: StartedPayment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const payment = dispatch(startPayment({ actionName: paymentViaHDFCGetway, data }, earlier));
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    if (payment.state.paymentState.paymentOptions[HDFC_OPTION]) await dispatch(paymentViaHdfc(payment));
  };
