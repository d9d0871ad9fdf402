import type { OrderPaymentTransaction, RefundEntry } from '../../src/constants/records/order.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { movePoints } from '../rewards/points.ts';
import type { World } from '../worlds.ts';
import { orderWith, type StoredOrder } from './orders.ts';
import { isCancelled, isLive, nextStepOf, type OrderStep, stepsOf } from './steps.ts';

const refundTimes = { refund_initiated: 'initiated_at', refunded: 'refunded_at', refund_failed: 'failed_at' } as const;
type RefundStep = keyof typeof refundTimes;

/** Everything that can happen to an order. "rider_moved" brings the rider a little closer to the guest. */
export type OrderEvent = OrderStep | RefundStep | 'rider_moved';

const now = () => new Date().toISOString();

const rider = {
  first_name: 'Irfan',
  last_name: 'Qureshi',
  mobile_number: '9000000001',
  country_code: '+91',
  profile_upload_id: { image_url: '/pictures/sky/rider.svg' },
};

const isRefund = (event: OrderEvent): event is RefundStep => event in refundTimes;

/** Creates the refund or adds its next timestamp. The payment's transaction lists the refund, too. */
const refund = (order: StoredOrder, step: RefundStep) => {
  const earlier = order.refunds?.[0];
  const refunds: RefundEntry[] = [{ initiated_at: now(), ...earlier, [refundTimes[step]]: now() }];
  const withRefund = (transaction: OrderPaymentTransaction) => ({ ...transaction, refunds });
  order.refunds = refunds;
  order.paytm_transactions = order.paytm_transactions?.map(withRefund);
  order.stripe_transactions = order.stripe_transactions?.map(withRefund);
};

/** Guests earn cashback once they have their food. If the order is cancelled, they get back what they spent on it. */
const payCashback = ({ state }: World, order: StoredOrder) => {
  const owner = [state.guest, ...state.otherGuests].find(({ orders }) => orders.includes(order));
  const { can_earn_cashback: earned, used_cashback: used } = order.cart?.cashback ?? {};
  const reason = { order_label: order.order_label };
  if (owner && isCancelled(order)) movePoints(owner, 'returned', Number(used ?? 0), reason);
  else if (owner) movePoints(owner, 'earned', Number(earned ?? 0), reason);
};

/** Also completes all earlier steps, because food can't be picked up before it is ready. */
const completeStep = (world: World, order: StoredOrder, step: OrderStep) => {
  const wasLive = isLive(order);
  const steps = stepsOf(order);
  // A cancellation isn't one of the usual steps, so it doesn't complete any earlier ones.
  const earlierSteps = steps.includes(step) ? steps.slice(0, steps.indexOf(step)) : [];
  const time = now();
  for (const completed of [...earlierSteps, step]) order.status[`${completed}_at`] ??= time;
  if (order.status.rider_accept_at) order.rider_information ??= rider;
  if (wasLive && !isLive(order)) payCashback(world, order);
};

/** The part of the rider's route that one "rider_moved" event covers. */
const ridePerMove = 1 / 12;

/** Applies an event to an order. `event` defaults to the order's next step. */
export const advanceOrder = (
  world: World,
  orderId: ServerId,
  event: OrderEvent | undefined = nextStepOf(orderWith(world, orderId)),
): StoredOrder => {
  const order = orderWith(world, orderId);
  if (!event) return order;
  if (event === 'rider_moved') order.ride = Math.min(1, (order.ride ?? 0) + ridePerMove);
  else if (isRefund(event)) refund(order, event);
  else completeStep(world, order, event);
  order.movedAt = Date.now();
  return order;
};
