import { DELIVERY_MODE, PICK_UP_MODE, SELF_SERVE } from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import { readDate } from '@/constants/serverValues';
import { isOrderFinished, isOrderPlaced, isOrderRestaurantReady } from './orderStatus';

const isReadyToCollect = (order: OrderRecord) =>
  isOrderRestaurantReady(order) &&
  (order.ordering_mode?.tab === PICK_UP_MODE || order.ordering_mode?.type === SELF_SERVE);

/**
 * How long the guest still has to wait. `undefined` until the restaurant has accepted the order, if there is no
 * estimate, and once there is nothing left to wait for.
 */
export const arrivalOf = (order: OrderRecord, now: number) => {
  if (!order.status) return undefined;
  if (isOrderFinished(order) || isOrderPlaced(order) || isReadyToCollect(order)) return undefined;
  const totalMinutes = Math.trunc(readNumber(order.kitchen_preparation_time) + readNumber(order.arrival_time));
  const accepted = readDate(order.status.restaurant_accepted_at);
  if (totalMinutes <= 0 || !accepted.isValid()) return undefined;
  const minutesLeft = (accepted.valueOf() - now) / 60_000 + totalMinutes;
  return {
    isDelivery: order.ordering_mode?.tab === DELIVERY_MODE,
    minutes: Math.trunc(minutesLeft),
    /** The remaining share of the estimated time, from 0 to 100. */
    percentLeft: Math.min(100, Math.max(0, (minutesLeft * 100) / totalMinutes)),
  };
};
