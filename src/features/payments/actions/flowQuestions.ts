import { isSilence } from '@/api/answers';
import { type ApiResult, appGetRequest, appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { toServerTime } from '@/api/serverClock';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { PaymentDetail } from '@/constants/records/payment';
import type { FlowName } from '@/constants/records/purchase';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { toNumber } from '@/constants/serverValues';
import type { Payment } from '@/store/slices/ledgerState';
import type { Answer } from '../rules/verdict';

/** What is read of the answers: each question fills its own part. */
export interface FlowReply {
  /** Of a cart; none while it is no order yet. */
  order_id?: ServerId | null;
  customer_bill_payment_details?: CustomerBillPayment;
  transaction_status?: PaymentDetail;
}

const getDineInTablesPaymentStatus = ({ outlet, transactionId, table }: Payment) =>
  appPostRequest<FlowReply>(ApiEndpoints.check_dine_in_table_payment_status(outlet?.outlet_id ?? ''), {
    payment_transaction_id: transactionId,
    ...table,
  });

/** The clocks of the platform's own parts may differ by so much, in milliseconds. */
const clockDifference = 10 * 60_000;

/** A charge whose answer was lost has left no record to ask for: the guest's paid bills have it. */
const findPaidBill = async ({ bill, pressedAt }: Payment): Promise<ApiResult<FlowReply>> => {
  const reply = await appGetRequest<{ bill_payments?: { data?: CustomerBillPayment[] } }>(
    ApiEndpoints.get_past_bill_payments(),
    { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER },
  );
  if (!reply.success) return reply;
  const isMeant = ({ paid_at, total_amount }: CustomerBillPayment) =>
    toNumber(total_amount) === toNumber(bill?.amount) &&
    Boolean(paid_at) &&
    !(new Date(paid_at ?? '').getTime() < toServerTime(pressedAt) - clockDifference);
  const found = reply.data.bill_payments?.data?.find(isMeant);
  return { ...reply, data: { success: true, customer_bill_payment_details: found } };
};

const getBillPaymentStatus = async (payment: Payment): Promise<ApiResult<FlowReply>> => {
  const { outlet, customerBillPaymentDetail: bill } = payment;
  if (!bill?.id) return findPaidBill(payment);
  return appGetRequest(ApiEndpoints.check_bill_payment_status(outlet?.outlet_id ?? '', bill.id));
};

const getClubMemberShipPaymentStatus = ({ transactionId }: Payment) =>
  appPostRequest<FlowReply>(ApiEndpoints.fetch_paytm_transaction_status_for_club_membership(), {
    paytm_transaction_id: transactionId,
  });

const getMemberShipPaymentStatus = ({ outlet, cart_token }: Payment) =>
  appPostRequest<FlowReply>(ApiEndpoints.fetch_paytm_transaction_status_for_membership(outlet?.outlet_id ?? ''), {
    paytm_order_id: cart_token,
  });

const getOrderOfCart = ({ outlet, cartId, transactionId }: Payment) =>
  appGetRequest<FlowReply>(ApiEndpoints.check_order_status(outlet?.outlet_id ?? '', cartId ?? ''), {
    payment_transaction_id: transactionId,
  });

const questions: Record<FlowName, (payment: Payment) => Promise<ApiResult<FlowReply>>> = {
  table: getDineInTablesPaymentStatus,
  bill: getBillPaymentStatus,
  club: getClubMemberShipPaymentStatus,
  voucher: getMemberShipPaymentStatus,
  cart: getOrderOfCart,
};

const billAnswer = (bill?: CustomerBillPayment): Answer => {
  if (bill?.paid_at) return 'paid';
  return bill?.failed_at ? 'refused' : 'pending';
};
// The server says "not yet" by refusing.
const yesOrNotYet = ({ success }: ApiResult): Answer => (success ? 'paid' : 'pending');

const answers: Record<FlowName, (reply: ApiResult<FlowReply>) => Answer> = {
  table: yesOrNotYet,
  bill: ({ success, data }) => (success ? billAnswer(data.customer_bill_payment_details) : 'silence'),
  club: yesOrNotYet,
  voucher: yesOrNotYet,
  // Why there is no order tells nothing of the money.
  cart: ({ success, data }) => {
    if (!success) return 'silence';
    return data.order_id ? 'paid' : 'pending';
  },
};

/** Asks the platform once whether it has what was paid for. */
export const askFlow = async (payment: Payment) => {
  const reply = await questions[payment.flow](payment);
  const answer: Answer = isSilence(reply) ? 'silence' : answers[payment.flow](reply);
  return { answer, reply };
};
