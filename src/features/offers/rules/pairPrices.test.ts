import type { PricedItem } from '@/store/slices/modals/itemModals';
import { freeItemKey, priceInPair } from './pairPrices';

const dish = (price: number, more: Partial<PricedItem> = {}) =>
  ({ id: price, price, discounted_price: price, ...more }) as PricedItem;
const customised = (price: number, amount: number) => dish(price, { amount, customizations: {} });

it.each([
  ['the cheaper one', dish(200), dish(150), {}, 'coupled_item2'],
  ['the cheaper one even if it was chosen first', dish(150), dish(200), {}, 'coupled_item1'],
  ['the second one if both cost the same', dish(150), dish(150), {}, 'coupled_item2'],
  [
    'the one that is cheaper without add-ons, if add-ons are ignored',
    customised(150, 300),
    dish(200),
    {},
    'coupled_item1',
  ],
  [
    'the one that is cheaper with add-ons, if add-ons are included',
    customised(150, 300),
    dish(200),
    { isAddonCounted: true },
    'coupled_item2',
  ],
  ['undefined until there are two dishes', dish(200), undefined, {}, undefined],
  ['undefined unless the offer is “buy one, get one”', dish(200), dish(150), { isBogo: false }, undefined],
])('the free dish of a pair is %s', (_, coupled_item1, coupled_item2, offer, expected) => {
  expect(freeItemKey({ coupled_item1, coupled_item2 }, { isBogo: true, isAddonCounted: false, ...offer })).toBe(
    expected,
  );
});

it.each([
  ['a free dish', { price: 0 }, dish(150), true],
  ['a free dish with add-ons', { price: 30.1 }, customised(150, 180.1), true],
  ['a discounted dish', { price: 120, struck: 150 }, dish(150, { discounted_price: 120 }), false],
  [
    'a discounted customised dish',
    { price: 180, struck: 200 },
    { ...customised(150, 180), amount_without_discount: 200 },
    false,
  ],
  [
    'a customised dish without a discount',
    { price: 180 },
    { ...customised(150, 180), amount_without_discount: 180 },
    false,
  ],
])('in a pair, %s costs %j', (_, expected, item, isFree) => {
  expect(priceInPair(item, isFree, false)).toEqual(expected);
});
