import type { OrderPaymentTransaction, OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { refundStageOf } from './orderStage';

const isRefundedTo =
  (customerId: ServerId, paid: string) =>
  ({ status, customer, refunds }: OrderPaymentTransaction) =>
    Boolean(refunds?.length) && status === paid && isSameId(customer?.id, customerId);

/** The stage of the order's refund. `undefined` if there is no refund, or if the money goes to somebody else. */
export const guestRefundStage = (order: OrderRecord, customerId: ServerId | undefined) => {
  if (customerId === undefined) return undefined;
  const isOwn =
    order.paytm_transactions?.some(isRefundedTo(customerId, 'TXN_SUCCESS')) ||
    order.stripe_transactions?.some(isRefundedTo(customerId, 'succeeded'));
  return isOwn ? refundStageOf(order) : undefined;
};
