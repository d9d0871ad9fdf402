import type { OrderRecord } from '@/constants/records/order';
import { arrivalOf } from './arrivalOf';
import { getOrderItemsText } from './getOrderItemsText';
import { getOrderStatusLabel } from './getOrderStatusLabel';
import { guestRefundStage } from './guestRefundStage';
import { accepted, handedOver, orderAt, pickedUp, ready } from './orders.fixture';
import { refundSteps, shouldShowRefund } from './refundSteps';

const label = (key: string, fallback = '') => fallback || key;
const start = Date.parse('2027-03-05T07:30:00.000Z');
const promised = { kitchen_preparation_time: '20', arrival_time: 10 };

test.each<[string, wait: string, ...Parameters<typeof orderAt>, minutesLater: number]>([
  ['on time', '20 min, 67 %', accepted, 'delivery', promised, 10],
  ['on its way', '15 min, 50 %', pickedUp, 'delivery', promised, 15],
  ['late by half a minute', '0 min, 0 %', accepted, 'delivery', promised, 30.5],
  ['late', '-2 min, 0 %', accepted, 'delivery', promised, 32],
  ['missing an estimate', 'none', accepted, 'delivery', {}, 0],
  ['ready, but has no time of acceptance', 'none', 'placed restaurant_ready', 'delivery', promised, 5],
  ['not accepted yet', 'none', 'placed', 'delivery', promised, 5],
  ['missing its status', 'none', accepted, 'delivery', { ...promised, status: undefined }, 5],
  ['on its way and partly refunded', '15 min, 50 %', pickedUp, 'delivery', { ...promised, refunds: [{}] }, 15],
  ['delivered', 'none', handedOver, 'delivery', promised, 5],
  ['ready to be collected', 'none', ready, 'takeaway', promised, 5],
  ['ready at the counter', 'none', ready, 'self_serve', promised, 5],
  ['ready to be served', '15 min, 50 %', ready, 'fine_dine', promised, 15],
])('if an order is %s, the remaining wait is "%s"', (_, wait, steps, type, more, later) => {
  const arrival = arrivalOf(orderAt(steps, type, more), start + later * 60_000);
  expect(arrival ? `${arrival.minutes} min, ${Math.round(arrival.percentLeft)} %` : 'none').toBe(wait);
});

const time = '2027-03-05T07:30:00.000Z';
const cancelled = `${accepted} restaurant_cancelled`;
const refund = { initiated_at: time, refunded_at: time };
const paidBy = (id: number, status = 'succeeded') => ({
  refunds: [refund],
  stripe_transactions: [{ status, customer: { id }, refunds: [{}] }],
});

test('only the guest who gets the refund sees it', () => {
  const stageFor = (more: Partial<OrderRecord>, guest?: number) =>
    guestRefundStage(orderAt(cancelled, 'delivery', more), guest);
  expect([
    stageFor(paidBy(7), 7),
    stageFor(paidBy(8), 7),
    stageFor(paidBy(7, 'failed'), 7),
    stageFor(paidBy(7)),
  ]).toEqual(['refunded', undefined, undefined, undefined]);
});

test.each<[string, 'shows' | 'hides', steps: string, Partial<OrderRecord>]>([
  ['was to be paid in cash', 'hides', 'Refund pending', { payment_method: { payment_method: 'CASH_ON_DELIVERY' } }],
  ['was paid later', 'shows', 'Refund pending', { payment_method: { payment_method: 'PAY_LATTER' }, paid_at: time }],
  ['was paid online', 'shows', 'Refund pending', { payment_method: { payment_method: 'UPI' } }],
  ['has no known payment method', 'shows', 'Refund pending', { payment_method: null, refunds: [] }],
  ['is being refunded', 'shows', 'order_refund_initiated ✓, order_refunded', { refunds: [{ initiated_at: time }] }],
  ['has been refunded', 'shows', 'order_refund_initiated ✓, order_refunded ✓', { refunds: [refund] }],
  [
    'could not be refunded',
    'shows',
    'order_refund_initiated ✓, order_refund_failed ✓',
    { refunds: [{ initiated_at: time, failed_at: time }] },
  ],
])('a cancelled order that %s %s the refund steps "%s"', (_, box, steps, more) => {
  const order = orderAt(cancelled, 'delivery', more);
  const shown = refundSteps(order, label).map(({ title, status }) => title + (status === 'completed' ? ' ✓' : ''));
  expect([shouldShowRefund(order), shown.join(', ')]).toEqual([box === 'shows', steps]);
});

test.each<[...Parameters<typeof orderAt>, text: string]>([
  [accepted, 'takeaway', {}, 'Order Accepted'],
  [ready, 'takeaway', {}, 'Ready for Pickup'],
  [ready, 'self_serve', {}, 'order_ready_dine_in_self_serve'],
  [pickedUp, 'delivery', {}, 'order_dispatched'],
  [pickedUp, 'delivery', { refunds: [refund] }, 'order_dispatched'],
  [accepted, 'delivery', { status: undefined }, 'Order Placed'],
  [cancelled, 'delivery', {}, 'Order Cancelled'],
  [cancelled, 'delivery', { refunds: [refund, { initiated_at: time, failed_at: time }] }, 'order_refund_failed'],
  [accepted, 'delivery', { ordering_mode: null }, ''],
])('an order with the steps %j (%s, %j) is listed as %j', (steps, type, more, text) => {
  const order = orderAt(steps, type, more);
  expect(getOrderStatusLabel({ order, label, refundData: refundSteps(order, label) }).label).toBe(text);
});

test('the rating sheet repeats a dish for each dish that it is paired with', () => {
  const dish = { item_id: 1, quantity: 1, title: 'Meal' };
  const children = ['Tea', 'Fries'].map((title) => ({ item_id: 2, quantity: 1, title }));
  const items = [
    { ...dish, quantity: 2, title: 'Burger', children: [] },
    { ...dish, children },
  ];
  expect(items.map(getOrderItemsText).join('')).toBe('2 X Burger, 1 X Meal , 1 X Tea, 1 X Meal , 1 X Fries');
});
