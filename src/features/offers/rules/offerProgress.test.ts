import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { ApplicableOffer, SuggestedOffer } from '@/constants/records/offer';
import {
  calculateCurrentValue,
  calculateEndValue,
  celebrationOf,
  freeDeliveryStep,
  visibleSteps,
} from './offerProgress';

const line = (total_quantity: number, total_amount: number, more: Partial<CartItemEntry> = {}): CartItemEntry => ({
  title: '',
  price: 0,
  membership_price: null,
  quantity: total_quantity,
  total_quantity,
  total_amount,
  itemCategory: { category_id: 14 },
  ...more,
});
const cart: CartItems = { ' 1': line(2, 300) };
const offer = (offer_id: number, is_unloacked: boolean, more: Partial<SuggestedOffer> = {}): SuggestedOffer => ({
  offer_id,
  is_unloacked,
  coupon_code: '',
  ...more,
});

it.each([
  ['all steps up to the first locked one', [true, true, false, true], cart, [1, 2, 3]],
  ['all steps if all are unlocked', [true, true], cart, [1, 2]],
  ['no steps for a cart with only free dishes', [true], { ' 1': line(0, 120, { promotional_quantity: 1 }) }, []],
])('the offer progress shows %s', (_, unlocked, items, expected) => {
  const offers = unlocked.map((is_unloacked, index) => offer(index + 1, is_unloacked));
  expect(visibleSteps(offers, 14, items).map(({ offer_id }) => offer_id)).toEqual(expected);
});

it('the offer progress leaves out offers for other categories', () => {
  const offers = [offer(1, false, { categories: [11] }), offer(2, false, { categories: ['14'] })];
  expect(visibleSteps(offers, 14, cart)).toEqual([offers[1]]);
});

const dishes = { minimum_required_item_count: 3, min_cart_amount: 500 };
it.each<[[number, number], string, Partial<ApplicableOffer>, CartItems]>([
  [[350, 400], 'a step for the whole menu requires an amount', { min_cart_amount: 400 }, cart],
  [[300, 400], 'a step for one category requires an amount', { min_cart_amount: 400, categories: [14] }, cart],
  [[2, 3], 'dishes and an amount are missing', dishes, cart],
  [[400, 500], 'only the amount is missing', dishes, { ' 1': line(3, 400) }],
  [[3, 3], 'nothing is missing', dishes, { ' 1': line(3, 500) }],
  [[0, 3], 'all dishes are from other categories', { minimum_required_item_count: 3, categories: [11] }, cart],
])('the progress and the goal are %j if %s', (expected, _, tier, cartItems) => {
  const step = { ...offer(1, false), ...tier };
  const state = { cartItems, cartTotal: 350 };
  expect([calculateCurrentValue(step, state), calculateEndValue(step, state)]).toEqual(expected);
});

const settings = {
  delivery_charge_threshold: 500,
  delivery_charge_above_threshold: 0,
  delivery_charge_below_threshold: 40,
};
const delivery = (cartTotal: number, more = {}, mode = 'delivery') =>
  freeDeliveryStep({ cartTotal, currencySymbol: '₹', mode, settings: { ...settings, ...more } as never });

it.each([
  ['is locked below the threshold', delivery(349.9), [false, 'Add ₹150.1 to get free delivery']],
  ['is locked just below the threshold', delivery(499), [false, 'Add ₹1 to get free delivery']],
  ['is unlocked at the threshold', delivery(500), [true, 'Add ₹0 to get free delivery']],
  ['is missing if delivery is never free', delivery(100, { delivery_charge_above_threshold: 20 }), undefined],
  ['is missing if delivery is always free', delivery(100, { delivery_charge_below_threshold: 0 }), undefined],
  ['is missing for take-away', delivery(100, {}, 'takeaway'), undefined],
])('the step towards free delivery %s', (_, step, expected) => {
  expect(step && [step.is_unloacked, step.messages[0]]).toEqual(expected);
});

const { offer_id: _, ...freeDelivery } = offer(0, true);
it.each([
  ['a step that was just reached', [offer(1, true)], [], false, [1], true],
  ['two steps at once', [offer(1, true), offer(2, true)], [], false, [1, 2], true],
  ['a step only once', [offer(1, true)], ['1'], false, ['1'], false],
  ['no step while the guest removes dishes', [offer(1, true)], [], true, [], false],
  ['free delivery even while the guest removes dishes', [freeDelivery], [], true, ['free_delivery'], true],
  ['nothing when a step is locked again', [offer(1, false)], [1, 2], false, [2], false],
])('the offer progress celebrates %s', (_name, steps, hasAnimated, wasDecrement, remembered, isCelebrating) => {
  expect(celebrationOf(steps, { hasAnimated, wasDecrement })).toEqual({ hasAnimated: remembered, isCelebrating });
});
