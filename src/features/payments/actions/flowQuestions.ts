import { isSilence } from '@/api/answers';
import { type ApiResult, appGetRequest, appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { PaymentDetail } from '@/constants/records/payment';
import type { FlowName } from '@/constants/records/purchase';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { Outcome } from '../rules/outcome';
import { purchaseOf } from '../rules/purchase';
import { askForOrder } from './checkOrderStatus';

/** What is read of the answers: each question fills its own part. */
export interface FlowAnswer {
  order_id?: ServerId | null;
  customer_bill_payment_details?: CustomerBillPayment;
  transaction_status?: PaymentDetail;
}

const outletOf = (state: RootState) => selectSelectedOutlet(state)?.outlet_id ?? '';

const getDineInTablesPaymentStatus = (state: RootState) =>
  appPostRequest<FlowAnswer>(ApiEndpoints.check_dine_in_table_payment_status(outletOf(state)), {
    payment_transaction_id: state.paymentState.transactionId,
    ...purchaseOf(state).table,
  });

const getBillPaymentStatus = (state: RootState) =>
  appGetRequest<FlowAnswer>(
    ApiEndpoints.check_bill_payment_status(outletOf(state), state.paymentState.customerBillPaymentDetail?.id ?? ''),
  );

const getClubMemberShipPaymentStatus = ({ paymentState }: RootState) =>
  appPostRequest<FlowAnswer>(ApiEndpoints.fetch_paytm_transaction_status_for_club_membership(), {
    paytm_transaction_id: paymentState.transactionId,
  });

const getMemberShipPaymentStatus = (state: RootState) =>
  appPostRequest<FlowAnswer>(ApiEndpoints.fetch_paytm_transaction_status_for_membership(outletOf(state)), {
    paytm_order_id: state.paymentState.cart_token,
  });

/** Asks the platform whether it has what was paid for. */
export const askFlow: Record<FlowName, (state: RootState) => Promise<ApiResult<FlowAnswer>>> = {
  table: getDineInTablesPaymentStatus,
  bill: getBillPaymentStatus,
  club: getClubMemberShipPaymentStatus,
  voucher: getMemberShipPaymentStatus,
  cart: (state) => askForOrder(state, state.paymentState.transactionId),
};

const billOutcome = (bill?: CustomerBillPayment): Outcome => {
  if (bill?.failed_at) return 'refused';
  return bill?.paid_at ? 'paid' : 'pending';
};
const passOutcome = ({ success }: ApiResult): Outcome => (success ? 'paid' : 'unclear');

const outcomes: Record<FlowName, (answer: ApiResult<FlowAnswer>) => Outcome> = {
  // The server says "not yet" by refusing.
  table: ({ success }) => (success ? 'paid' : 'pending'),
  bill: ({ success, data }) => (success ? billOutcome(data.customer_bill_payment_details) : 'unclear'),
  club: passOutcome,
  voucher: passOutcome,
  cart: ({ success, data }) => {
    if (!success) return 'unclear';
    return data.order_id ? 'paid' : 'pending';
  },
};

export const flowOutcome = (flow: FlowName, answer: ApiResult<FlowAnswer>) =>
  isSilence(answer) ? 'silence' : outcomes[flow](answer);
