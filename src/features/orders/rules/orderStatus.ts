import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderRecord, OrderStatusTimestamps, RefundEntry } from '@/constants/records/order';
import { recordOrNull } from '@/constants/serverValues';

type Times = (keyof OrderStatusTimestamps)[];
/** Without a `status`, an order is at none of the stages below. */
type WithStatus = Partial<Pick<OrderRecord, 'status'>>;

const cancelledTimes: Times = ['restaurant_cancelled_at', 'rider_cancelled_at', 'order_failed_at'];

export const isOrderCancelled = ({ status }: WithStatus) => cancelledTimes.some((time) => status?.[time]);

/** True if an order has all `reached` timestamps and none of those in `ahead`. Never true for cancelled orders. */
const stage =
  (reached: Times, ahead: Times) =>
  (order: WithStatus): boolean =>
    !isOrderCancelled(order) &&
    reached.every((time) => order.status?.[time]) &&
    !ahead.some((time) => order.status?.[time]);

const accepted: Times = ['placed_at', 'restaurant_accepted_at'];
const ready: Times = [...accepted, 'restaurant_ready_at'];
const atRestaurant: Times = ['rider_accept_at', 'rider_reached_restaurant_at'];
const pickedUp: Times = [...ready, ...atRestaurant, 'rider_picked_up_at'];
const atLocation: Times = [...pickedUp, 'rider_reached_to_location_at'];

export const isOrderPlaced = stage(
  ['placed_at'],
  ['restaurant_accepted_at', 'restaurant_ready_at', 'customer_picked_up_at', 'bill_printed_at'],
);
export const isOrderAccepted = stage(accepted, ['restaurant_ready_at']);
export const isOrderRestaurantReady = stage(ready, ['rider_picked_up_at', 'delivered_at', 'customer_picked_up_at']);
/** Can be true together with `isOrderAccepted` or `isOrderRestaurantReady`, so check those two first. */
export const isRiderReachedRestaurant = stage(
  [...accepted, ...atRestaurant],
  [
    'rider_picked_up_at',
    'rider_reached_to_location_at',
    'rider_delivered_at',
    'customer_picked_up_at',
    'bill_printed_at',
  ],
);
export const isRiderPickedUpOrder = stage(pickedUp, [
  'rider_reached_to_location_at',
  'rider_delivered_at',
  'customer_picked_up_at',
  'bill_printed_at',
]);
export const isRiderReachedToLocation = stage(atLocation, [
  'rider_delivered_at',
  'customer_picked_up_at',
  'bill_printed_at',
]);

const isServed = stage([...ready, 'delivered_at'], []);
const isBroughtByRider = stage([...atLocation, 'rider_delivered_at'], []);
const isCollected = stage([...ready, 'customer_picked_up_at'], []);

/** True once the guest has the food, whether it was delivered, collected or served. */
export const isOrderDelivered = (order: Pick<OrderRecord, 'status' | 'ordering_mode'>): boolean => {
  if (order.ordering_mode?.tab === DINE_IN_MODE) return isServed(order);
  if (order.ordering_mode?.type === 'delivery') return isBroughtByRider(order);
  return order.ordering_mode?.type === 'takeaway' ? isCollected(order) : isServed(order);
};

type Refunded = { refunds?: RefundEntry[] | null } | null | undefined;

const hasRefund = (record: Refunded, time: 'refunded_at' | 'failed_at') =>
  record?.refunds?.some((refund) => refund.initiated_at && refund[time]) ?? false;

/** Still true after the refund has succeeded or failed. */
export const isOrderRefundInitiated = (order: Refunded) => Boolean(order?.refunds?.length);
export const isOrderRefunded = (order: Refunded) => hasRefund(order, 'refunded_at');
export const isOrderRefundFailed = (order: Refunded) => hasRefund(order, 'failed_at');
/** For bill payments, which list their refunds like orders do. */
export const isBillPaymentFailed = isOrderRefundFailed;

export const isOrderRated = ({ feedback }: Pick<OrderRecord, 'feedback'>) => recordOrNull(feedback) !== null;

export const isOrderFinished = (order: OrderRecord) => isOrderDelivered(order) || isOrderCancelled(order);

/** The names of an order's steps. To find out which stage an order has reached, use the functions above. */
export const ORDER_PLACED = 'placed';
export const ORDER_ACCEPTED = 'restaurant_accepted';
export const ORDER_READY = 'restaurant_ready';
export const ORDER_REACHED = 'rider_reached_restaurant';
export const ORDER_PICKED_UP = 'rider_picked_up';
export const ORDER_RIDER_REACHED_TO_LOCATION = 'rider_reached_to_location';
export const ORDER_DELIVERED = 'rider_delivered';
export const ORDER_CANCELLED = 'restaurant_cancelled';
export const ORDER_CUSTOMER_PICKED_UP = 'customer_picked_up';
export const ORDER_BILL_PRINTED = 'bill_printed';
export const ORDER_TABLE_CLEARED = 'table_cleared';
