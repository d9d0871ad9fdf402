import type { AddToCartItem, CartItems } from '@/constants/records/cart';
import { addUnits } from '@/features/cart/rules/cartUnits';
import { cartKeyOf, formateNewItem } from '@/features/cart/rules/formateNewItem';
import { cartLines, type CartRow } from './cartLines';

const extras = { 5: [{ choice_id: 1, name: 'Cheese', group_name: 'Extras', choicePrice: 20 }] };
const cartOf = (...items: Partial<AddToCartItem>[]) =>
  items.reduce<CartItems>((cart, item) => {
    const unit = { id: 1, price: 100, ...item };
    return addUnits(cart, { [cartKeyOf(unit.id)]: formateNewItem({ item: unit }) });
  }, {});

/** "1+ with 2: 3, 450" means three pairs of dishes 1 and 2 for 450. The "+" marks a customised dish. */
const read = (rows: CartRow[]): unknown[] =>
  rows.map((row) => {
    if ('coupled' in row) return [read(row.coupled)];
    const names = row.names.map(({ entry, customization }) => entry.item_id.trim() + (customization ? '+' : ''));
    return `${names.join(' with ')}: ${row.quantity}${row.isPromotional ? ' free' : ''}, ${row.amount}`;
  });

const customised = { customizations: extras, amount: 120 };

test.each([
  ['plain units', ['1: 2, 200'], cartOf({}, {})],
  ['plain and customised units', ['1+: 2, 240', '1: 1, 100'], cartOf({}, customised, customised)],
  [
    'dishes with and without free units',
    ['1: 1, 100', '2: 1, 100', '3: 1, 100', '3: 1 free, 100'],
    cartOf({ id: 3, promotional_quantity: 1 }, {}, { id: 2 }),
  ],
  [
    'customised free units',
    ['1+: 2 free, 240'],
    cartOf({ ...customised, customizations: { ...extras, promotional_quantity: 2 } }),
  ],
  ['a plain pair', [[['1 with 2: 1, 150']]], cartOf({ children: { id: 2, price: 50 } })],
  ['a pair and a single unit', [[['1 with 2: 1, 150']], '1: 1, 100'], cartOf({ children: { id: 2, price: 50 } }, {})],
  [
    'pairs with different second dishes',
    [[['1 with 2+: 1, 170', '1 with 2: 1, 150']], [['1 with 3: 1, 130']]],
    cartOf(
      { children: { id: 2, price: 50 } },
      { children: { id: 3, price: 30 } },
      { children: { id: 2, price: 50, customizations: extras, amount: 70 } },
    ),
  ],
  [
    'a customised pair',
    [[['1+ with 2+: 1, 190']]],
    cartOf({ ...customised, children: { id: 2, price: 50, customizations: extras, amount: 70 } }),
  ],
  [
    'a pair whose second dish is paired with a third',
    [[[[['2 with 3: 1, 80']]]]],
    cartOf({ children: { id: 2, price: 50, children: { id: 3, price: 30 } } }),
  ],
])('the cart lists %s as %j', (_, expected, cart) => {
  expect(read(cartLines(cart, false))).toEqual(expected);
});

test('each dish of a pair can be customised on its own', () => {
  const [pair] = cartLines(cartOf({ ...customised, children: { id: 2, price: 50 } }), false);
  const [line] = pair && 'coupled' in pair ? pair.coupled : [];
  const names = line && 'names' in line ? line.names : [];
  expect(names.map(({ entry }) => [entry.item_id, entry.itemId, entry.childId, entry.isChildItem])).toEqual([
    [' 1', ' 1', ' 2', undefined],
    [' 2', ' 1', ' 2', true],
  ]);
});
