import { appGetRequest, appPostQuery } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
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
import { answerIn, type PaymentAnswer } from '../rules/verdict';

/** Each flow's response contains only its own fields. */
export interface PurchaseReply {
  /** Missing until the cart has become an order. */
  order_id?: ServerId | null;
  customer_bill_payment_details?: CustomerBillPayment;
  transaction_status?: PaymentDetail;
}

const getDineInTablesPaymentStatus = ({ outlet, transactionId, table }: Payment) =>
  appPostQuery<PurchaseReply>(ApiEndpoints.check_dine_in_table_payment_status(outlet?.outlet_id ?? ''), {
    payment_transaction_id: transactionId,
    ...table,
  });

/**
 * If the response to a charge was lost, the bill's id is unknown, so look for the bill in the guest's history. Skip
 * bills whose receipt the guest has already seen, because those were paid earlier.
 */
const findPaidBill = async ({ bill, pressedAt }: Payment): Promise<ApiResult<PurchaseReply>> => {
  const reply = await appGetRequest<{ bill_payments?: { data?: CustomerBillPayment[] } }>(
    ApiEndpoints.get_past_bill_payments(),
    { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER },
  );
  if (!reply.success) return reply;
  const shownBills = selectShownBills(store.getState());
  const paidBill = reply.data.bill_payments?.data?.find(({ id, paid_at, total_amount }) => {
    if (!paid_at || readNumber(total_amount) !== readNumber(bill?.amount)) return false;
    const isOlder = new Date(paid_at).getTime() < pressedAt - clockTolerance;
    return !isOlder && !shownBills.some((shown) => isSameId(shown.id, id));
  });
  return { ...reply, data: { success: true, customer_bill_payment_details: paidBill } };
};

const getBillPaymentStatus = async (payment: Payment): Promise<ApiResult<PurchaseReply>> => {
  const { outlet, customerBillPaymentDetail: billRecord } = payment;
  if (!billRecord?.id) return findPaidBill(payment);
  return appGetRequest(ApiEndpoints.check_bill_payment_status(outlet?.outlet_id ?? '', billRecord.id));
};

const getClubMemberShipPaymentStatus = ({ transactionId }: Payment) =>
  appPostQuery<PurchaseReply>(ApiEndpoints.fetch_paytm_transaction_status_for_club_membership(), {
    paytm_transaction_id: transactionId,
  });

const getMemberShipPaymentStatus = ({ outlet, cart_token }: Payment) =>
  appPostQuery<PurchaseReply>(ApiEndpoints.fetch_paytm_transaction_status_for_membership(outlet?.outlet_id ?? ''), {
    paytm_order_id: cart_token,
  });

const getOrderOfCart = ({ outlet, cartId, transactionId }: Payment) =>
  appGetRequest<PurchaseReply>(ApiEndpoints.check_order_status(outlet?.outlet_id ?? '', cartId ?? ''), {
    payment_transaction_id: transactionId,
  });

const queries: Record<FlowName, (payment: Payment) => Promise<ApiResult<PurchaseReply>>> = {
  table: getDineInTablesPaymentStatus,
  bill: getBillPaymentStatus,
  club: getClubMemberShipPaymentStatus,
  voucher: getMemberShipPaymentStatus,
  cart: getOrderOfCart,
};

const billAnswer = ({ customer_bill_payment_details: billRecord }: PurchaseReply): PaymentAnswer => {
  if (billRecord?.paid_at) return 'paid';
  return billRecord?.failed_at ? 'refused' : 'pending';
};

/** Only bills and carts need these. For all other purchases, any successful response means "paid". */
const answerReaders: Partial<Record<FlowName, (reply: PurchaseReply) => PaymentAnswer>> = {
  bill: billAnswer,
  cart: ({ order_id }) => (order_id ? 'paid' : 'pending'),
};

export interface PurchaseStatus {
  answer: PaymentAnswer;
  reply: ApiResult<PurchaseReply>;
}

/** Asks the platform once whether the purchase has gone through. */
export const queryPurchaseStatus = async (payment: Payment): Promise<PurchaseStatus> => {
  const reply = await queries[payment.flow](payment);
  return { answer: answerIn(reply, answerReaders[payment.flow]), reply };
};
