import type { OrderingModeTab } from '@/constants/records/outlet';
import { splitAmount } from './amounts';
import { cashbackEntryTexts } from './cashbackEntryTexts';
import { nextExpiry } from './nextExpiry';
import { areAllPercentagesSame, modesWithCashback } from './redeemPercentage';
import { getCaseBackForOrderingMode } from './rewardsTabPercentage';

test.each([
  [45.5, '45', '.5'],
  ['12.50', '12', '.50'],
  [45, '45', ''],
  [undefined, '0', ''],
])('the amount %s is split into "%s" and "%s"', (amount, whole, decimals) => {
  expect(splitAmount(amount)).toEqual({ whole, decimals });
});

test.each([
  ['a date in five days', { points: 40, time: 'in 5 days' }, 40, '2026-03-06'],
  ['tomorrow’s date', { points: 40, time: 'in a day' }, 40, '2026-03-02'],
  ['today’s date', { points: 40, time: 'in 3 hours' }, 40, '2026-03-01'],
  ['a time later today', { points: 40, time: 'in 2 hours' }, 40, '2026-03-01T22:30:00'],
  ['no expiring cashback', undefined, 0, '2026-03-06'],
  ['a missing date', undefined, 40, null],
  ['a past date', undefined, 40, '2026-02-20'],
])('with %s, the next expiry is %j', (_, expected, expiration_points, closest_expiration_date) => {
  jest.useFakeTimers({ now: new Date('2026-03-01T20:45:00') });
  expect(nextExpiry({ expiration_points, closest_expiration_date })).toEqual(expected);
  jest.useRealTimers();
});

const entry = { points: 5, created_at: '2026-03-02T10:00:00', expiration_date: '2026-08-29', order_label: 'GV-1' };
const bill = { verification_code: 'K7P2' };
test.each([
  ['a sign-up bonus', 'Welcome Points', 'Expires 29 Aug', '+', 'signup', {}],
  ['expired cashback', 'Points Expired', 'Collected on 02 Mar', '-', 'expired', {}],
  ['expired cashback without a date', 'Points Expired', '', '-', 'expired', { created_at: undefined }],
  ['cashback used for an order', 'order #GV-1', 'Redeemed', '-', 'redeemed', {}],
  ['cashback used for a bill', 'bill #K7P2', 'Redeemed', '-', 'redeemed', bill],
  ['cashback earned with a bill', 'bill #K7P2', 'Expires 29 Aug', '+', 'earned', bill],
  ['cashback that never expires', 'order #GV-1', '', '+', 'earned', { expiration_date: null }],
])('the statement describes %s as "%s" and "%s"', (_, title, subtitle, sign, type, more) => {
  const label = (_: string, fallback = '') => fallback;
  expect(cashbackEntryTexts({ type, ...entry, ...more }, label)).toEqual({ title, subtitle, sign });
});

test('ordering modes without cashback aren’t listed', () => {
  const tab = (internalName: string, orderingModeId: number, isStatic = false) =>
    ({ internalName, orderingModeId, isStatic }) as OrderingModeTab;
  const share = (id: number | string, percentage: number) => ({
    restaurant_ordering_mode_id: id,
    cashback_redeem_percentage: percentage,
  });
  const tabs = [tab('delivery', 1), tab('takeaway', 2), tab('dine_in', 3, true)];
  const percentages = [share(1, 10), share('2', 5), share(3, 20)];

  const listed = modesWithCashback(tabs, percentages);
  expect(listed.map(({ mode, percentage }) => [mode.internalName, percentage])).toEqual([['delivery', 10]]);
  expect(areAllPercentagesSame(listed)).toBe(true);
  const question = { orderingModeWiseRedeemptionPercentage: percentages, orderingModeId: 2 };
  expect(getCaseBackForOrderingMode(question)).toBe(5);
});
