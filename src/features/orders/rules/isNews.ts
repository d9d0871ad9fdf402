import { FINE_DINE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { readDate } from '@/constants/serverValues';
import { isOrderCancelled, isOrderDelivered, isOrderRated } from './orderStatus';

const hour = 60 * 60_000;

/** When something last happened to an order, in milliseconds. */
export const lastStepAt = ({ status }: OrderRecord) =>
  Math.max(0, ...Object.values(status).map((time) => readDate(time).valueOf() || 0));

/**
 * Whether home still tells how an order has ended: one that was cancelled for an hour, one that the guest has got until
 * they have rated it. At a table they have not got it all before that is settled.
 */
export const isNews = (order: OrderRecord, now: number) => {
  if (isOrderRated(order) || (order.ordering_mode?.type === FINE_DINE && !order.session?.settled_at)) return false;
  return isOrderCancelled(order) ? now - lastStepAt(order) < hour : isOrderDelivered(order);
};
