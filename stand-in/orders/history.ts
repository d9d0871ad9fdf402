import type { OrderFeedback } from '../../src/constants/records/order.ts';
import type { World } from '../worlds.ts';
import { advanceOrder, type OrderEvent } from './advanceOrder.ts';
import type { StoredOrder } from './orders.ts';
import { type SampleOrder, sampleOrder } from './sampleOrder.ts';
import { stepsOf } from './steps.ts';

interface PastOrder extends SampleOrder {
  daysAgo: number;
  /** Replaces the usual steps, for example if the order was cancelled. */
  events?: OrderEvent[];
}

const online = 'UPI';
const refunded: OrderEvent[] = ['restaurant_accepted', 'restaurant_cancelled', 'refund_initiated', 'refunded'];

/** Oldest first. */
const past: PastOrder[] = [
  { daysAgo: 210, mode: 'takeaway', dishes: { 1704: 2, 2003: 1 } },
  { daysAgo: 171, dishes: { 1807: 1, 1806: 1, 2005: 2 }, paymentMethod: online },
  { daysAgo: 148, mode: 'takeaway', dishes: { 1404: 2, 1407: 1 } },
  { daysAgo: 120, dishes: { 1505: 1, 1506: 1 }, paymentMethod: online, events: refunded },
  { daysAgo: 96, dishes: { 1507: 2, 1606: 1 }, paymentMethod: 'CREDIT_CARD/DEBIT_CARD' },
  { daysAgo: 71, mode: 'takeaway', dishes: { 1902: 1, 1907: 1, 1908: 4 } },
  { daysAgo: 55, dishes: { 1601: 1, 1603: 1 }, paymentMethod: online, usesCashback: true },
  { daysAgo: 41, dishes: { 1104: 2, 1805: 1, 2003: 2 }, events: ['restaurant_cancelled'] },
  { daysAgo: 33, mode: 'takeaway', dishes: { 1504: 2 } },
  { daysAgo: 19, dishes: { 1406: 1, 1307: 1, 1905: 1 }, paymentMethod: online },
  { daysAgo: 11, dishes: { 1604: 1, 1602: 1, 2005: 1 } },
  { daysAgo: 4, dishes: { 1103: 1, 1804: 1, 1906: 2 }, paymentMethod: online },
];

const minutesPerStep = 6;

/** Moves an order's timestamps to an earlier day, with a few minutes between its steps. */
const backdate = (order: StoredOrder, daysAgo: number) => {
  const now = new Date();
  // In UTC. The times only vary so that they look real.
  const [hour, minute] = [daysAgo % 2 ? 14 : 7, 40 - daysAgo];
  const start = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo, hour, minute);
  const timeAfter = (minutes: number) => new Date(start + minutes * 60_000).toISOString();

  const timestamps = Object.keys(order.status) as (keyof typeof order.status)[];
  for (const [index, name] of timestamps.entries()) order.status[name] = timeAfter(index * minutesPerStep);
  if (order.paid_at) order.paid_at = timeAfter(0);
  order.refunds = order.refunds?.map((refund) => ({
    ...refund,
    initiated_at: timeAfter(18),
    refunded_at: timeAfter(40 * 60),
  }));
};

const timesOf = ({ status }: StoredOrder) => Object.values(status).map((time) => Date.parse(String(time)));

/** Cashback is spent when the order is placed, and earned or returned when the order ends. */
const backdatePoints = ({ guest }: World['state'], order: StoredOrder) => {
  for (const move of guest.points)
    if (move.order_label === order.order_label)
      move.at = move.type === 'redeemed' ? Math.min(...timesOf(order)) : Math.max(...timesOf(order));
};

const praise: OrderFeedback = { star: 5, comment: 'Still warm, and so good.', delivery_star: 4, delivery_comment: '' };

/** A few days before the first order. */
const signupDaysAgo = 215;

/** Adds the guest's past orders. `hasOrderToRate` adds one from yesterday that isn't rated yet. */
export const fillHistory = (world: World, hasOrderToRate = false) => {
  for (const move of world.state.guest.points) move.at -= signupDaysAgo * 86_400_000;
  for (const { daysAgo, events, ...sample } of hasOrderToRate ? [...past, { daysAgo: 1 }] : past) {
    const order = sampleOrder(world, sample);
    for (const event of events ?? stepsOf(order)) advanceOrder(world, order.order_id, event);
    if (!events && daysAgo > 1) order.feedback = praise;
    backdate(order, daysAgo);
    backdatePoints(world.state, order);
    // New carts will reuse this cart's id.
    order.cart_id = order.order_id;
    delete order.movedAt;
  }
  // The carts of past orders are no longer needed.
  world.state.carts = [];
};
