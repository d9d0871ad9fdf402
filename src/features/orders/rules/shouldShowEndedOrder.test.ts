import { accepted, handedOver, orderAt, ready } from './orders.fixture';
import { shouldShowEndedOrder } from './shouldShowEndedOrder';

const time = Date.parse('2027-03-05T07:30:00.000Z');
const cancelled = `${accepted} restaurant_cancelled`;
const served = `${ready} delivered`;

test.each<['shows' | 'hides', string, ...Parameters<typeof orderAt>, minutesLater: number]>([
  ['hides', 'has not ended yet', accepted, 'delivery', {}, 1],
  ['shows', 'was delivered', handedOver, 'delivery', {}, 5000],
  ['hides', 'was delivered and rated', handedOver, 'delivery', { feedback: { star: 5 } }, 5],
  ['shows', 'was delivered and has an empty rating', handedOver, 'delivery', { feedback: {} }, 5],
  ['shows', 'was cancelled less than an hour ago', cancelled, 'takeaway', {}, 59],
  ['hides', 'was cancelled an hour ago', cancelled, 'takeaway', {}, 60],
  ['hides', 'was served at a table that is still open', served, 'fine_dine', { session: { settled_at: null } }, 5],
  ['shows', 'was served at a table that is settled', served, 'fine_dine', { session: { settled_at: '2027-03-05' } }, 5],
])('the list of ended orders %s an order that %s', (home, _, steps, type, more, minutesLater) => {
  expect(shouldShowEndedOrder(orderAt(steps, type, more), time + minutesLater * 60_000)).toBe(home === 'shows');
});
