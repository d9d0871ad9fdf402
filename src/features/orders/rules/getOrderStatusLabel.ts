import type { OrderRecord } from '@/constants/records/order';
import type { Label } from '@/shell/label';
import { appColors } from '@/ui/tokens/colors';
import { type OrderStage, type RefundStage, refundStageOf, stageOf, stageText } from './orderStage';

const colors: Record<OrderStage | RefundStage, string> = {
  refundFailed: appColors.cC83E27,
  refunded: appColors.c008A36,
  refundInitiated: appColors.cC83E27,
  cancelled: appColors.cC83E27,
  delivered: appColors.c008A36,
  placed: appColors.c3A3A3A,
  accepted: appColors.c3A3A3A,
  ready: appColors.cFBE7C6,
  riderReached: appColors.cFBE7C6,
  onTheWay: appColors.cA0E7E5,
};

interface StatusInput {
  order: OrderRecord;
  label: Label;
  /** The steps of the refund. Without any, the label doesn't mention a refund. */
  refundData?: unknown[];
}

/** Returns the text and colour of an order's status badge. */
export const getOrderStatusLabel = ({ order, label, refundData }: StatusInput) => {
  const hasRefundSteps = refundData !== undefined && refundData.length > 0;
  const stage = (hasRefundSteps && refundStageOf(order)) || stageOf(order);
  const text = () => {
    if (stage === 'refundFailed') return label('order_refund_failed', 'order_refund_failed');
    if (stage === 'refunded') return label('order_refunded', 'order_refunded');
    if (stage === 'refundInitiated') return label('order_refund_initiated', 'order_refund_initiated');
    return stage === 'onTheWay' ? label('order_dispatched') : stageText(order, stage, label);
  };
  return { label: text(), backColor: colors[stage] };
};
