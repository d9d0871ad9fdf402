import { CASH_ON_DELIVERY_METHOD, PAY_LATER } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { dateText } from '@/constants/serverValues';
import type { Label } from '@/shell/label';
import { isOrderCancelled, isOrderRefundInitiated } from './orderStatus';

export interface RefundStep {
  id: string;
  title: string;
  timestamp?: string;
  status: 'completed' | 'pending';
}

/** For example "Mar 05, 07:30 pm". */
export const shortDateTime = (time: string | null | undefined) => dateText(time, 'MMM DD, hh:mm a');

export const refundSteps = ({ refunds }: Pick<OrderRecord, 'refunds'>, label: Label): RefundStep[] => {
  if (!refunds?.length) return [{ id: 'pending', title: label('refund_pending', 'Refund pending'), status: 'pending' }];
  return refunds.flatMap(({ initiated_at, refunded_at, failed_at }, index) => {
    const step = (name: string, title: string, time: string | null | undefined): RefundStep => ({
      id: `${index} ${name}`,
      title,
      ...(time ? { timestamp: shortDateTime(time), status: 'completed' } : { status: 'pending' }),
    });
    return [
      step('initiated', label('order_refund_initiated', 'order_refund_initiated'), initiated_at),
      failed_at
        ? step('failed', label('order_refund_failed', 'order_refund_failed'), failed_at)
        : step('refunded', label('order_refunded', 'order_refunded'), refunded_at),
    ];
  });
};

const paidAtTheEnd: (string | undefined)[] = [CASH_ON_DELIVERY_METHOD, PAY_LATER];

/** True for cancelled orders, unless the guest hadn't paid yet and no refund has been initiated. */
export const shouldShowRefund = (order: OrderRecord) => {
  const isUnpaid = paidAtTheEnd.includes(order.payment_method?.payment_method) && !order.paid_at;
  return isOrderCancelled(order) && (!isUnpaid || isOrderRefundInitiated(order));
};
