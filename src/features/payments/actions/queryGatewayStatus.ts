import { delay } from 'es-toolkit/promise/delay';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { STATUS_FAILURE, STATUS_SUCCESS } from '@/constants/appConstants';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import { answerIn, type PaymentAnswer } from '../rules/verdict';
import { callGateway } from './callGateway';

interface StatusReply {
  transaction_status?: { STATUS?: string };
}

/**
 * The hosted page's gateway identifies a payment by its token, the other gateway by its transaction. `queryKey` works
 * as in `appGetRequest`.
 */
const fetchTransactionStatus = (payment: Payment, queryKey?: string) => {
  const { hostedToken, voucher, cart_token } = payment;
  if (hostedToken) return appGetRequest<StatusReply>(ApiEndpoints.hdfc_payment_status(hostedToken), {}, queryKey);
  const fields = voucher ? { paytm_order_id: cart_token } : {};
  return callGateway<StatusReply>('fetch_paytm_transaction_status', payment, fields, queryKey);
};

const readStatus = ({ transaction_status }: StatusReply): PaymentAnswer => {
  const status = transaction_status?.STATUS;
  if (!status) return 'silence';
  if (status === STATUS_SUCCESS) return 'paid';
  return status === STATUS_FAILURE ? 'refused' : 'pending';
};

const fetchAnswer = async (payment: Payment, queryKey?: string) => {
  const reply = await fetchTransactionStatus(payment, queryKey);
  // The hosted page's gateway sends no status. It refuses the request until the payment has gone through.
  return payment.hostedToken ? answerIn(reply) : answerIn(reply, readStatus);
};

const requestInterval = 5000;

/** The latest request of `queryGatewayStatus`, for any payment. */
let lastRequest: { paymentId: string; sentAt: number; answer: Promise<PaymentAnswer> } | undefined;

/** How long to wait before the next request, in milliseconds. */
const timeToNextRequest = () => (lastRequest ? lastRequest.sentAt + requestInterval - performance.now() : 0);

/** True if the guest has started another payment, whose requests then come first. */
const isOvertaken = ({ id }: Payment) => {
  const current = selectCurrentPayment(store.getState());
  return current !== undefined && current.id !== id && current.money !== 'settled';
};

/**
 * Sends at most one request every five seconds. Calls in between share the last response if it is about the same
 * payment, and wait otherwise.
 */
export const queryGatewayStatus = async (payment: Payment): Promise<PaymentAnswer> => {
  while (timeToNextRequest() > 0) {
    // Compares payment ids, because a retry with the wallet has the same transaction id.
    if (lastRequest?.paymentId === payment.id) return lastRequest.answer;
    await delay(timeToNextRequest());
    if (isOvertaken(payment)) return 'silence';
  }
  lastRequest = { paymentId: payment.id, sentAt: performance.now(), answer: fetchAnswer(payment) };
  return lastRequest.answer;
};

/**
 * Asks at once. Only for the last check before a charge, because `queryGatewayStatus` may wait too long for that. Also
 * uses the latest response to `queryGatewayStatus`, because the new one may come too late or be an error.
 */
export const queryGatewayAtOnce = async (payment: Payment): Promise<PaymentAnswer> => {
  // The key prevents this from cancelling a request of `queryGatewayStatus` that is still running.
  const newAnswer = fetchAnswer(payment, `last check of ${payment.id}`);
  const lastAnswer = lastRequest?.paymentId === payment.id ? lastRequest.answer : newAnswer;
  if ((await Promise.race([lastAnswer, newAnswer])) === 'paid') return 'paid';
  return (await newAnswer) === 'silence' ? lastAnswer : newAnswer;
};
