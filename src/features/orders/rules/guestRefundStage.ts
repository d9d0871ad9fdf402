import type { OrderPaymentTransaction, OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { refundStageOf } from './orderStage';

/** The stage of the order's refund. `undefined` if there is no refund, or if the money goes to somebody else. */
export const guestRefundStage = (order: OrderRecord, customerId: ServerId | undefined) => {
  if (customerId === undefined) return undefined;
  const isRefundedToGuest = ({ customer, refunds }: OrderPaymentTransaction) =>
    Boolean(refunds?.length) && isSameId(customer?.id, customerId);
  const isOwnRefund =
    order.paytm_transactions?.some((payment) => payment.status === 'TXN_SUCCESS' && isRefundedToGuest(payment)) ||
    order.stripe_transactions?.some((payment) => payment.status === 'succeeded' && isRefundedToGuest(payment));
  return isOwnRefund ? refundStageOf(order) : undefined;
};
