import { type ApiResult, appGetRequest, appPostQuestion } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { PaymentDetail } from '@/constants/records/payment';
import type { FlowName } from '@/constants/records/purchase';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { clockTolerance } from '@/platform/serverClock';
import { type Payment, selectShownBills } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import { type Answer, answerIn } from '../rules/verdict';

/** What is read of the answers: each question fills its own part. */
export interface FlowReply {
  /** Of a cart; none while it is no order yet. */
  order_id?: ServerId | null;
  customer_bill_payment_details?: CustomerBillPayment;
  transaction_status?: PaymentDetail;
}

const getDineInTablesPaymentStatus = ({ outlet, transactionId, table }: Payment) =>
  appPostQuestion<FlowReply>(ApiEndpoints.check_dine_in_table_payment_status(outlet?.outlet_id ?? ''), {
    payment_transaction_id: transactionId,
    ...table,
  });

/**
 * A charge whose answer was lost has left no record to ask for: the guest's paid bills have it. One whose receipt they have
 * seen is another one.
 */
const findPaidBill = async ({ bill, pressedAt }: Payment): Promise<ApiResult<FlowReply>> => {
  const reply = await appGetRequest<{ bill_payments?: { data?: CustomerBillPayment[] } }>(
    ApiEndpoints.get_past_bill_payments(),
    { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER },
  );
  if (!reply.success) return reply;
  const shown = selectShownBills(store.getState());
  const isMeant = ({ id, paid_at, total_amount }: CustomerBillPayment) =>
    readNumber(total_amount) === readNumber(bill?.amount) &&
    Boolean(paid_at) &&
    !(new Date(paid_at ?? '').getTime() < pressedAt - clockTolerance) &&
    !shown.some((each) => isSameId(each.id, id));
  const found = reply.data.bill_payments?.data?.find(isMeant);
  return { ...reply, data: { success: true, customer_bill_payment_details: found } };
};

const getBillPaymentStatus = async (payment: Payment): Promise<ApiResult<FlowReply>> => {
  const { outlet, customerBillPaymentDetail: bill } = payment;
  if (!bill?.id) return findPaidBill(payment);
  return appGetRequest(ApiEndpoints.check_bill_payment_status(outlet?.outlet_id ?? '', bill.id));
};

const getClubMemberShipPaymentStatus = ({ transactionId }: Payment) =>
  appPostQuestion<FlowReply>(ApiEndpoints.fetch_paytm_transaction_status_for_club_membership(), {
    paytm_transaction_id: transactionId,
  });

const getMemberShipPaymentStatus = ({ outlet, cart_token }: Payment) =>
  appPostQuestion<FlowReply>(ApiEndpoints.fetch_paytm_transaction_status_for_membership(outlet?.outlet_id ?? ''), {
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

const billAnswer = ({ customer_bill_payment_details: bill }: FlowReply): Answer => {
  if (bill?.paid_at) return 'paid';
  return bill?.failed_at ? 'refused' : 'pending';
};

const answers: Partial<Record<FlowName, (reply: FlowReply) => Answer>> = {
  bill: billAnswer,
  cart: ({ order_id }) => (order_id ? 'paid' : 'pending'),
};

export interface FlowAnswer {
  answer: Answer;
  reply: ApiResult<FlowReply>;
}

/** Asks the platform once whether it has what was paid for. */
export const askFlow = async (payment: Payment): Promise<FlowAnswer> => {
  const reply = await questions[payment.flow](payment);
  return { answer: answerIn(reply, answers[payment.flow]), reply };
};
