import { delay } from 'es-toolkit/promise/delay';
import { type ApiResult, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { STATUS_FAILURE, STATUS_SUCCESS } from '@/constants/appConstants';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import { answerIn, type PaymentAnswer } from '../rules/verdict';
import { callGateway } from './callGateway';

interface StatusReply {
  transaction_status?: { STATUS?: string };
}

/** The gateway of the hosted page uses a token to identify a payment. The other gateway uses its transaction. */
const fetchTransactionStatus = (payment: Payment) => {
  const { hostedToken, voucher, cart_token } = payment;
  if (hostedToken) return appGetRequest<StatusReply>(ApiEndpoints.hdfc_payment_status(hostedToken));
  const fields = voucher ? { paytm_order_id: cart_token } : {};
  return callGateway<StatusReply>('fetch_paytm_transaction_status', payment, fields);
};

const answersByStatus: { [status: string]: PaymentAnswer } = { [STATUS_SUCCESS]: 'paid', [STATUS_FAILURE]: 'refused' };

const answerOf = ({ transaction_status }: StatusReply): PaymentAnswer => {
  const status = transaction_status?.STATUS;
  return status ? (answersByStatus[status] ?? 'pending') : 'silence';
};

const requestInterval = 5000;

/** The latest request, shared by the whole app. */
let latest: { paymentId: string; askedAt: number; reply: Promise<ApiResult<StatusReply>> } | undefined;

/** True if the guest has started another payment, whose requests then come first. */
const isOvertaken = ({ id }: Payment) => {
  const current = selectCurrentPayment(store.getState());
  return current !== undefined && current.id !== id && current.money !== 'settled';
};

/**
 * Sends at most one request every five seconds. Calls in between share the latest response if it is about the same
 * payment, and wait otherwise. Compares payment ids, because a retry with the wallet has the same transaction id.
 */
export const queryGatewayStatus = async (payment: Payment): Promise<PaymentAnswer> => {
  const rest = latest ? latest.askedAt + requestInterval - performance.now() : 0;
  if (rest > 0 && latest?.paymentId !== payment.id) {
    await delay(rest);
    return isOvertaken(payment) ? 'silence' : queryGatewayStatus(payment);
  }
  if (rest <= 0 || !latest)
    latest = { paymentId: payment.id, askedAt: performance.now(), reply: fetchTransactionStatus(payment) };
  // The gateway of the hosted page sends no status. It refuses the request until the payment has gone through.
  return answerIn(await latest.reply, payment.hostedToken ? undefined : answerOf);
};
