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

test.each<[string, ...Parameters<typeof orderAt>, minutesLater: number, wait: string]>([
  ['on time', accepted, 'delivery', promised, 10, '20 min, 67 %'],
  ['on its way', pickedUp, 'delivery', promised, 15, '15 min, 50 %'],
  ['late by half a minute', accepted, 'delivery', promised, 30.5, '0 min, 0 %'],
  ['late', accepted, 'delivery', promised, 32, '-2 min, 0 %'],
  ['missing an estimate', accepted, 'delivery', {}, 0, 'none'],
  ['ready, but has no time of acceptance', 'placed restaurant_ready', 'delivery', promised, 5, 'none'],
  ['not accepted yet', 'placed', 'delivery', promised, 5, 'none'],
  ['missing its status', accepted, 'delivery', { ...promised, status: undefined }, 5, 'none'],
  ['on its way and partly refunded', pickedUp, 'delivery', { ...promised, refunds: [{}] }, 15, '15 min, 50 %'],
  ['delivered', handedOver, 'delivery', promised, 5, 'none'],
  ['ready to be collected', ready, 'takeaway', promised, 5, 'none'],
  ['ready at the counter', ready, 'self_serve', promised, 5, 'none'],
  ['ready to be served', ready, 'fine_dine', promised, 15, '15 min, 50 %'],
])('the remaining wait for an order that is %s', (_, steps, type, more, later, wait) => {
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

test.each<[string, Partial<OrderRecord>, hasBox: boolean, steps: string]>([
  ['was to be paid in cash', { payment_method: { payment_method: 'CASH_ON_DELIVERY' } }, false, 'Refund pending'],
  ['was paid later', { payment_method: { payment_method: 'PAY_LATTER' }, paid_at: time }, true, 'Refund pending'],
  ['was paid online', { payment_method: { payment_method: 'UPI' } }, true, 'Refund pending'],
  ['has no known payment method', { payment_method: null, refunds: [] }, true, 'Refund pending'],
  ['is being refunded', { refunds: [{ initiated_at: time }] }, true, 'order_refund_initiated ✓, order_refunded'],
  ['has been refunded', { refunds: [refund] }, true, 'order_refund_initiated ✓, order_refunded ✓'],
  [
    'could not be refunded',
    { refunds: [{ initiated_at: time, failed_at: time }] },
    true,
    'order_refund_initiated ✓, order_refund_failed ✓',
  ],
])('the refund steps of a cancelled order that %s', (_, more, hasBox, steps) => {
  const order = orderAt(cancelled, 'delivery', more);
  const shown = refundSteps(order, label).map(({ title, status }) => title + (status === 'completed' ? ' ✓' : ''));
  expect([shouldShowRefund(order), shown.join(', ')]).toEqual([hasBox, steps]);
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

test('the rating sheet repeats a dish for each one it is paired with', () => {
  const dish = { item_id: 1, quantity: 1, title: 'Meal' };
  const children = ['Tea', 'Fries'].map((title) => ({ item_id: 2, quantity: 1, title }));
  const items = [
    { ...dish, quantity: 2, title: 'Burger', children: [] },
    { ...dish, children },
  ];
  expect(items.map(getOrderItemsText).join('')).toBe('2 X Burger, 1 X Meal , 1 X Tea, 1 X Meal , 1 X Fries');
});
