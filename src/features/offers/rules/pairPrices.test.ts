import type { PricedItem } from '@/store/slices/modals/itemModals';
import { freeItemKey, pairPrices } from './pairPrices';

const dish = (price: number, more: Partial<PricedItem> = {}) =>
  ({ id: price, price, discounted_price: price, ...more }) as PricedItem;
const customised = (price: number, amount: number) => dish(price, { amount, customizations: {} });

it.each([
  ['the cheaper dish', dish(200), dish(150), {}, 'coupled_item2'],
  ['also when it was chosen first', dish(150), dish(200), {}, 'coupled_item1'],
  ['the second of two at one price', dish(150), dish(150), {}, 'coupled_item2'],
  ['add-ons left out', customised(150, 300), dish(200), {}, 'coupled_item1'],
  ['add-ons counted', customised(150, 300), dish(200), { isAddonCounted: true }, 'coupled_item2'],
  ['none before there are two', dish(200), undefined, {}, undefined],
  ['none in other pairs', dish(200), dish(150), { isBogo: false }, undefined],
])('free of charge: %s', (_, coupled_item1, coupled_item2, offer, expected) => {
  expect(freeItemKey({ coupled_item1, coupled_item2 }, { isBogo: true, isAddonCounted: false, ...offer })).toBe(
    expected,
  );
});

it.each([
  ['a free dish', dish(150), true, { price: 0 }],
  ['the add-ons of a free dish', customised(150, 180.1), true, { price: 30.1 }],
  ['a dish with its discount', dish(150, { discounted_price: 120 }), false, { price: 120, struck: 150 }],
  ['a customised dish', { ...customised(150, 180), amount_without_discount: 200 }, false, { price: 180, struck: 200 }],
  ['without a discount', { ...customised(150, 180), amount_without_discount: 180 }, false, { price: 180 }],
])('costs: %s', (_, item, isFree, expected) => {
  expect(pairPrices(item, isFree, false)).toEqual(expected);
});
