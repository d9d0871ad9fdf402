import { FINE_DINE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { readDate } from '@/constants/serverValues';
import { isOrderCancelled, isOrderDelivered, isOrderRated } from './orderStatus';

const hour = 60 * 60_000;

/** When the order's status last changed, in milliseconds. */
export const lastStepAt = ({ status }: OrderRecord) =>
  Math.max(0, ...Object.values(status).map((time) => readDate(time).valueOf() || 0));

/**
 * Home shows a cancelled order for an hour, and a delivered one until the guest has rated it. Fine-dining orders aren't
 * shown until the bill of their table is settled.
 */
export const shouldShowEndedOrder = (order: OrderRecord, now: number) => {
  if (isOrderRated(order) || (order.ordering_mode?.type === FINE_DINE && !order.session?.settled_at)) return false;
  return isOrderCancelled(order) ? now - lastStepAt(order) < hour : isOrderDelivered(order);
};
