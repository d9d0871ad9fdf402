import { delay } from 'es-toolkit/promise/delay';
import { type ApiResult, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { STATUS_FAILURE, STATUS_SUCCESS } from '@/constants/appConstants';
import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import { type Answer, answerIn } from '../rules/verdict';
import { askGateway } from './askGateway';

interface StatusReply {
  transaction_status?: { STATUS?: string };
}

/** The hosted page's gateway knows the payment by its own token, the other one by its transaction. */
const fetchTransactionStatus = (payment: Payment) => {
  const { hostedToken, voucher, cart_token } = payment;
  if (hostedToken) return appGetRequest<StatusReply>(ApiEndpoints.hdfc_payment_status(hostedToken));
  const fields = voucher ? { paytm_order_id: cart_token } : {};
  return askGateway<StatusReply>('fetch_paytm_transaction_status', payment, fields);
};

const words: { [status: string]: Answer } = { [STATUS_SUCCESS]: 'paid', [STATUS_FAILURE]: 'refused' };

const wordOf = ({ transaction_status }: StatusReply): Answer => {
  const status = transaction_status?.STATUS;
  return status ? (words[status] ?? 'pending') : 'silence';
};

const questionInterval = 5000;

/** The last question of the whole app. */
let last: { paymentId: string; askedAt: number; reply: Promise<ApiResult<StatusReply>> } | undefined;

/** The guest is paying in another way by now: that one is asked about first, and nobody waits for this one any more. */
const isOvertaken = ({ id }: Payment) => {
  const current = selectPayment(store.getState());
  return current !== undefined && current.id !== id && current.money !== 'settled';
};

/**
 * One question in five seconds. Whoever asks sooner gets the last answer, or waits when that is about another payment: a
 * wallet's second try goes on with the transaction of the first.
 */
export const askTransactionStatus = async (payment: Payment): Promise<Answer> => {
  const rest = last ? last.askedAt + questionInterval - performance.now() : 0;
  if (rest > 0 && last?.paymentId !== payment.id) {
    await delay(rest);
    return isOvertaken(payment) ? 'silence' : askTransactionStatus(payment);
  }
  if (rest <= 0 || !last)
    last = { paymentId: payment.id, askedAt: performance.now(), reply: fetchTransactionStatus(payment) };
  // The hosted page's gateway refuses to answer until the payment is through.
  return answerIn(await last.reply, payment.hostedToken ? undefined : wordOf);
};
