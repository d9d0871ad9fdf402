import { accepted, atDoor, atRestaurant, handedOver, orderAt, pickedUp, ready } from './orders.fixture';
import * as rules from './orderStatus';

const stages = {
  placed: rules.isOrderPlaced,
  accepted: rules.isOrderAccepted,
  ready: rules.isOrderRestaurantReady,
  'rider at restaurant': rules.isRiderReachedRestaurant,
  'picked up': rules.isRiderPickedUpOrder,
  'at door': rules.isRiderReachedToLocation,
  delivered: rules.isOrderDelivered,
  cancelled: rules.isOrderCancelled,
};

test.each<[...Parameters<typeof orderAt>, holds: string]>([
  ['placed', 'delivery', {}, 'placed'],
  ['placed rider_accept', 'delivery', {}, 'placed'],
  [accepted, 'delivery', {}, 'accepted'],
  [`${accepted} ${atRestaurant}`, 'delivery', {}, 'accepted, rider at restaurant'],
  [ready, 'delivery', {}, 'ready'],
  [`${ready} ${atRestaurant}`, 'delivery', {}, 'ready, rider at restaurant'],
  [pickedUp, 'delivery', {}, 'picked up'],
  [atDoor, 'delivery', {}, 'at door'],
  [handedOver, 'delivery', {}, 'delivered'],
  [`${pickedUp} rider_delivered`, 'delivery', {}, ''],
  [`${ready} delivered`, 'delivery', {}, ''],
  [`${ready} delivered`, 'takeaway', {}, ''],
  [`${ready} customer_picked_up`, 'takeaway', {}, 'delivered'],
  [`${ready} delivered`, 'qsr', {}, 'delivered'],
  [`${ready} delivered`, 'fine_dine', {}, 'delivered'],
  [`${ready} delivered`, 'delivery', { ordering_mode: null }, 'delivered'],
  [`${accepted} restaurant_cancelled`, 'delivery', {}, 'cancelled'],
  [`${handedOver} rider_cancelled`, 'delivery', {}, 'cancelled'],
  ['placed order_failed', 'takeaway', {}, 'cancelled'],
  ['placed', 'delivery', { status: undefined }, ''],
])('an order with the steps %j (%s, %j) has the status %j', (steps, type, more, holds) => {
  const order = orderAt(steps, type, more);
  const found = Object.entries(stages).filter(([, isAt]) => isAt(order));
  expect(found.map(([name]) => name).join(', ')).toBe(holds);
});

const time = '2027-03-05';
test.each([
  [undefined, [false, false, false]],
  [[], [false, false, false]],
  [[{ initiated_at: time }], [true, false, false]],
  [[{ refunded_at: time }], [true, false, false]],
  [[{ initiated_at: time, refunded_at: time }], [true, true, false]],
  [
    [
      { initiated_at: time, refunded_at: time },
      { initiated_at: time, failed_at: time },
    ],
    [true, true, true],
  ],
])('for the refunds %j, the flags initiated, refunded and failed are %j', (refunds, answers) => {
  const order = { refunds };
  expect(
    [rules.isOrderRefundInitiated, rules.isOrderRefunded, rules.isOrderRefundFailed].map((is) => is(order)),
  ).toEqual(answers);
});
