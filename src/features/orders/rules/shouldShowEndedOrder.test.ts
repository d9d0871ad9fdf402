import { accepted, handedOver, orderAt, ready } from './orders.fixture';
import { shouldShowEndedOrder } from './shouldShowEndedOrder';

const time = Date.parse('2027-03-05T07:30:00.000Z');
const cancelled = `${accepted} restaurant_cancelled`;
const served = `${ready} delivered`;

test.each<[string, ...Parameters<typeof orderAt>, minutesLater: number, isShown: boolean]>([
  ['is on its way', accepted, 'delivery', {}, 1, false],
  ['was delivered', handedOver, 'delivery', {}, 5000, true],
  ['was delivered and rated', handedOver, 'delivery', { feedback: { star: 5 } }, 5, false],
  ['was delivered and has an empty rating', handedOver, 'delivery', { feedback: {} }, 5, true],
  ['was cancelled less than an hour ago', cancelled, 'takeaway', {}, 59, true],
  ['was cancelled an hour ago', cancelled, 'takeaway', {}, 60, false],
  ['was served at a table that is still open', served, 'fine_dine', { session: { settled_at: null } }, 5, false],
  ['was served at a table that is settled', served, 'fine_dine', { session: { settled_at: '2027-03-05' } }, 5, true],
])('whether home shows an order that %s', (_, steps, type, more, minutesLater, isShown) => {
  expect(shouldShowEndedOrder(orderAt(steps, type, more), time + minutesLater * 60_000)).toBe(isShown);
});
