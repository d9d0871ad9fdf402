import type { OrderRecord, OrderStatusTimestamps } from '../../src/constants/records/order.ts';
import type { RestaurantOrderingMode } from '../../src/constants/records/outlet.ts';

type Stamp<Name> = Name extends `${infer Step}_at` ? Step : never;
/** Each step has the name of its timestamp, without the "_at" at the end. */
export type OrderStep = Stamp<keyof OrderStatusTimestamps>;

const served: OrderStep[] = ['restaurant_accepted', 'restaurant_ready', 'delivered'];

/** The steps of an order that isn't cancelled. */
const usualSteps: Record<RestaurantOrderingMode, OrderStep[]> = {
  delivery: [
    'restaurant_accepted',
    'rider_accept',
    'rider_reached_restaurant',
    'restaurant_ready',
    'rider_picked_up',
    'rider_reached_to_location',
    'rider_delivered',
  ],
  takeaway: ['restaurant_accepted', 'restaurant_ready', 'customer_picked_up'],
  fine_dine: served,
  qsr: served,
  self_serve: served,
};

export const stepsOf = ({ ordering_mode }: OrderRecord) => usualSteps[ordering_mode?.type ?? 'delivery'];

export const hasHappened = ({ status }: OrderRecord, step: OrderStep) => Boolean(status[`${step}_at`]);

export const isCancelled = (order: OrderRecord) =>
  (['restaurant_cancelled', 'rider_cancelled', 'order_failed'] as const).some((step) => hasHappened(order, step));

/** `undefined` once the guest has the food or the order is cancelled. */
export const nextStepOf = (order: OrderRecord): OrderStep | undefined =>
  isCancelled(order) ? undefined : stepsOf(order).find((step) => !hasHappened(order, step));

export const isLive = (order: OrderRecord) => nextStepOf(order) !== undefined;
