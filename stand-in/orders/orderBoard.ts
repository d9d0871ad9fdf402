import type { World } from '../worlds.ts';
import type { OrderEvent } from './advanceOrder.ts';
import { allOrders, type StoredOrder } from './orders.ts';
import { hasHappened, isCancelled, nextStepOf, type OrderStep, stepsOf } from './steps.ts';

interface BoardAction {
  event: OrderEvent;
  name: string;
}

/** An order on the start page, where developers play the restaurant's staff. */
export interface BoardOrder {
  id: number;
  title: string;
  dishes: string;
  state: string;
  actions: BoardAction[];
}

/** The button that completes each step, and the state that the order is in afterwards. */
const steps: Partial<Record<OrderStep, [action: string, state: string]>> = {
  placed: ['', 'New'],
  restaurant_accepted: ['Accept', 'Being cooked'],
  rider_accept: ['Find a rider', 'Being cooked, rider on the way here'],
  rider_reached_restaurant: ['Rider is here', 'Being cooked, rider waits'],
  restaurant_ready: ['Food is ready', 'Ready'],
  rider_picked_up: ['Rider leaves', 'On the way to the guest'],
  rider_reached_to_location: ['Rider is there', 'At the door'],
  rider_delivered: ['Hand over', 'Delivered'],
  customer_picked_up: ['Guest takes it', 'Picked up'],
  delivered: ['Serve', 'Served'],
};

const refundStateOf = ({ refunds, paid_at }: StoredOrder) => {
  const [refund] = refunds ?? [];
  if (!paid_at) return 'Cancelled';
  if (refund?.failed_at) return 'Cancelled, refund failed';
  if (refund?.refunded_at) return 'Cancelled and refunded';
  return refund ? 'Cancelled, refund on its way' : 'Cancelled, not refunded yet';
};

const stateOf = (order: StoredOrder) => {
  if (isCancelled(order)) return refundStateOf(order);
  const last = stepsOf(order).findLast((step) => hasHappened(order, step)) ?? 'placed';
  return steps[last]?.[1] ?? '';
};

const actionsOf = (order: StoredOrder): BoardAction[] => {
  const next = nextStepOf(order);
  if (next)
    return [
      { event: next, name: steps[next]?.[0] ?? next },
      { event: 'restaurant_cancelled', name: 'Cancel' },
    ];
  const [refund] = order.refunds ?? [];
  if (!isCancelled(order) || !order.paid_at || refund?.refunded_at || refund?.failed_at) return [];
  return [
    { event: 'refunded', name: 'Refund' },
    { event: 'refund_failed', name: 'Refund fails' },
  ];
};

const tenMinutes = 10 * 60_000;

/** Lists orders that the staff can still act on, and those that changed in the last ten minutes. */
export const orderBoard = (world: World): BoardOrder[] =>
  allOrders(world)
    .map((order) => ({ order, actions: actionsOf(order) }))
    .filter(({ order, actions }) => actions.length > 0 || Date.now() - (order.movedAt ?? 0) < tenMinutes)
    .map(({ order, actions }) => ({
      id: order.order_id,
      title: [order.order_label, order.table_name ?? order.ordering_mode?.display_name].join(' · '),
      dishes: (order.cart?.cart_items ?? []).map(({ quantity, title }) => `${quantity} × ${title}`).join(', '),
      state: stateOf(order),
      actions,
    }));
