import { DELIVERY_MODE, DINE_IN_MODE, PICK_UP_MODE, SELF_SERVE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { Label } from '@/shell/label';
import {
  isOrderAccepted,
  isOrderCancelled,
  isOrderDelivered,
  isOrderFinished,
  isOrderPlaced,
  isOrderRefunded,
  isOrderRefundFailed,
  isOrderRefundInitiated,
  isOrderRestaurantReady,
  isRiderReachedRestaurant,
} from './orderStatus';

export type LiveStage = 'placed' | 'accepted' | 'ready' | 'riderReached' | 'onTheWay';
export type OrderStage = LiveStage | 'cancelled' | 'delivered';
export type RefundStage = 'refundFailed' | 'refunded' | 'refundInitiated';

/** The stage of an order that hasn't ended. Without any timestamps, it counts as placed. */
export const liveStageOf = (order: OrderRecord): LiveStage => {
  const hasTimes = Object.values(order.status ?? {}).some(Boolean);
  if (isOrderPlaced(order) || !hasTimes) return 'placed';
  if (isOrderAccepted(order)) return 'accepted';
  if (isOrderRestaurantReady(order)) return 'ready';
  return isRiderReachedRestaurant(order) ? 'riderReached' : 'onTheWay';
};

export const stageOf = (order: OrderRecord): OrderStage => {
  if (isOrderCancelled(order)) return 'cancelled';
  return isOrderDelivered(order) ? 'delivered' : liveStageOf(order);
};

/** Ignores refunds of live orders, because a refund for one missing dish doesn't cancel the others. */
export const refundStageOf = (order: OrderRecord): RefundStage | undefined => {
  if (!isOrderFinished(order)) return undefined;
  if (isOrderRefundFailed(order)) return 'refundFailed';
  if (isOrderRefunded(order)) return 'refunded';
  return isOrderRefundInitiated(order) ? 'refundInitiated' : undefined;
};

type StageTexts = Record<Exclude<OrderStage, 'onTheWay'>, string>;

const textsByTab = (label: Label): Record<string, StageTexts | undefined> => ({
  [DELIVERY_MODE]: {
    placed: label('order_placed_delivery', 'Order Placed'),
    accepted: label('order_accepted_delivery', 'Order Accepted'),
    cancelled: label('order_cancelled_delivery', 'Order Cancelled'),
    delivered: label('order_delivered_delivery', 'Order Delivered'),
    ready: label('order_ready_delivery', 'Ready for Delivery'),
    riderReached: label('rider_reached_delivery', 'rider_reached_delivery'),
  },
  [PICK_UP_MODE]: {
    placed: label('order_placed_pickup', 'Order Placed'),
    accepted: label('order_accepted_pickup', 'Order Accepted'),
    cancelled: label('order_cancelled_pickup', 'Order Cancelled'),
    delivered: label('order_delivered_pickup', 'Order Delivered'),
    ready: label('order_ready_pickup', 'Ready for Pickup'),
    riderReached: label('rider_reached_pickup', 'rider_reached_pickup'),
  },
  [DINE_IN_MODE]: {
    placed: label('order_placed_dine_in', 'Order Placed'),
    accepted: label('order_accepted_dine_in', 'Order Accepted'),
    cancelled: label('order_cancelled_dine_in', 'Order Cancelled'),
    delivered: label('order_delivered_dine_in', 'Order Delivered'),
    ready: label('order_ready_dine_in', 'Ready to serve'),
    riderReached: label('rider_reached_dine_in', 'rider_reached_dine_in'),
  },
});

/** The text for a stage. `onTheWay` isn't included, because each component words it differently. */
export const stageText = (order: OrderRecord, stage: keyof StageTexts, label: Label) => {
  if (stage === 'ready' && order.ordering_mode?.type === SELF_SERVE)
    return label('order_ready_dine_in_self_serve', 'order_ready_dine_in_self_serve');
  return textsByTab(label)[order.ordering_mode?.tab ?? '']?.[stage] ?? '';
};
