import type { World } from '../worlds.ts';
import { advanceOrder, type OrderEvent } from './advanceOrder.ts';
import { allOrders, type StoredOrder } from './orders.ts';
import { isCancelled, nextStepOf } from './steps.ts';

/** Seconds since the previous event. In total, a delivery reaches the guest in less than two minutes. */
const secondsUntil: Partial<Record<OrderEvent, number>> = {
  restaurant_accepted: 8,
  rider_accept: 8,
  rider_reached_restaurant: 10,
  restaurant_ready: 12,
  rider_picked_up: 6,
  rider_moved: 4,
  rider_reached_to_location: 4,
  rider_delivered: 8,
  delivered: 15,
  customer_picked_up: 20,
  refund_initiated: 5,
  refunded: 15,
};

const nextEventOf = (order: StoredOrder): OrderEvent | undefined => {
  if (isCancelled(order)) {
    if (!order.paid_at) return undefined;
    const [refund] = order.refunds ?? [];
    if (!refund) return 'refund_initiated';
    return refund.refunded_at || refund.failed_at ? undefined : 'refunded';
  }
  const step = nextStepOf(order);
  return step === 'rider_reached_to_location' && (order.ride ?? 0) < 1 ? 'rider_moved' : step;
};

/** Applies the next event to every order for which one is due. Runs every second if the world `isLively`. */
export const moveOrders = (world: World) => {
  for (const order of allOrders(world)) {
    const event = nextEventOf(order);
    const elapsed = Date.now() - (order.movedAt ?? Date.parse(order.status.placed_at ?? ''));
    if (event && elapsed >= (secondsUntil[event] ?? 10) * 1000) advanceOrder(world, order.order_id, event);
  }
};
