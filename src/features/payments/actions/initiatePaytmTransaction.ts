import type { CustomerBillPayment } from '@/constants/records/table';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { flows, type MethodFields } from '../rules/flows';
import { lacksCart } from '../rules/purchase';
import { purchaseOf } from '../selectors/purchaseOf';
import { callGateway } from './callGateway';
import { markPayment } from './markPayment';
import { onMissingCart, onPaymentError } from './onPaymentError';

interface Reply {
  paytm_transaction?: { id?: string; cart_token?: string | null };
  customer_bill_payment_details?: CustomerBillPayment | null;
}

/**
 * Opens a transaction with the gateway and resolves to its id. This takes no money yet. If there is a `payment`, the
 * transaction is stored in its record.
 */
export const initiatePaytmTransaction =
  (method: MethodFields, payment?: Payment): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_REQUEST'));
    const fail = (reason?: unknown) => {
      dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_FAILURE'));
      return Promise.reject(reason);
    };
    const purchase = payment ?? purchaseOf(getState());
    if (lacksCart(purchase)) {
      dispatch(onMissingCart());
      return fail();
    }

    const paymentIdAtStart = selectCurrentPayment(getState())?.id;
    const fields = flows[purchase.flow].startFields(purchase, method);
    const result = await callGateway<Reply>('init_paytm_transaction', purchase, fields);
    // The guest has left this payment, or has started another one, which opens its own transaction.
    if (selectCurrentPayment(getState())?.id !== paymentIdAtStart) return Promise.reject(result);
    const transactionId = result.data?.paytm_transaction?.id;
    if (!result.success || !transactionId) {
      if (isOnPaymentRoute())
        await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
      return fail(result);
    }
    const transaction = {
      transactionId,
      cart_token: result.data.paytm_transaction?.cart_token ?? null,
      customerBillPaymentDetail: result.data.customer_bill_payment_details ?? null,
    };
    // Update the payment's record before `paymentState`. Otherwise the outcome would briefly count as known, and a cart
    // that has changed since the press would be synced.
    if (payment) dispatch(markPayment(payment, { ...transaction, money: 'asked for' }));
    dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_SUCCESS', transaction));
    return transactionId;
  };
