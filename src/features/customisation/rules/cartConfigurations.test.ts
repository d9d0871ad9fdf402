import type { AddToCartItem, CartItems } from '@/constants/records/cart';
import { addUnits, removeUnits } from '@/features/cart/rules/cartUnits';
import { cartKeyOf, formateNewItem } from '@/features/cart/rules/formateNewItem';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { type CartConfiguration, cartConfigurations, unitToRemove, unitToAdd } from './cartConfigurations';
import { lastCustomisation } from './lastCustomisation';

const group = (id: number) => ({ [id]: [{ choice_id: id, name: 'One', group_name: 'Group', choicePrice: 20 }] });
const dish = { id: 7, price: 100, translation: {}, addon_groups: [{}], variants: [] } as unknown as ItemToCustomise;
const partner = (id: number, more: Partial<AddToCartItem> = {}): AddToCartItem => ({ id, price: 50, ...more });

const add = (cart: CartItems, item: AddToCartItem) =>
  addUnits(cart, { [cartKeyOf(item.id)]: formateNewItem({ item }) });
const cartOf = (...items: Partial<AddToCartItem>[]) =>
  items.reduce<CartItems>((cart, item) => add(cart, { ...dish, ...item }), {});

const configurationsIn = (cart: CartItems) => cartConfigurations(dish, cart[' 7']);
const counts = (configurations: CartConfiguration[]) => configurations.map(({ key, quantity }) => [key, quantity]);

const mixed = cartOf(
  {},
  {},
  { customizations: group(5), amount: 120 },
  { customizations: group(6), amount: 120 },
  { customizations: group(6), amount: 120, children: partner(8) },
  { customizations: group(6), amount: 120, children: partner(9, { customizations: group(4), amount: 70 }) },
);

test('each configuration of a dish in the cart has its own row', () => {
  expect(counts(configurationsIn(mixed))).toEqual([
    ['plain', 2],
    ['0', 1],
    ['1 8 ', 1],
    ['1 9 0', 1],
    ['1', 1],
  ]);
});

test("in the list of a dish's customisations, each stepper changes only the quantity of its own row", () => {
  configurationsIn(mixed).forEach((configuration, index) => {
    const more = configurationsIn(add(mixed, unitToAdd(dish, configuration, false)));
    const expected = counts(configurationsIn(mixed)).map(([key, count], row) => [
      key,
      Number(count) + (row === index ? 1 : 0),
    ]);
    expect(counts(more)).toEqual(expected);

    const { itemToRemove, customizationIndex, childCustomizationIndex } = unitToRemove(dish, configuration, false);
    const childId = itemToRemove.children && cartKeyOf(itemToRemove.children.id);
    const part = { itemId: ' 7', customizationIndex: customizationIndex ?? undefined, childId };
    const fewer = removeUnits(mixed, { ...part, childCustomizationIndex: childCustomizationIndex ?? undefined });
    const left = counts(configurationsIn(mixed)).reduce((sum, [, count]) => sum + Number(count), 0) - 1;
    expect(counts(configurationsIn(fewer)).reduce((sum, [, count]) => sum + Number(count), 0)).toBe(left);
  });
});

test("the list of a dish's customisations in the cart leaves out free units from an offer", () => {
  const free = cartOf({ customizations: { ...group(5), promotional_quantity: 1 }, amount: 120 });
  expect(configurationsIn(free)).toEqual([]);
});

test.each([
  ['the first customisation if it was added last', 0, 5],
  ['the second customisation if it was added last', 1, 6],
  ['the last customisation in the list if the stored index is too high', 2, 6],
  ['the last customisation in the list if no index is stored', undefined, 6],
])('"Repeat last" uses %s', (_, lastCustomizationIndex, groupId) => {
  const last = lastCustomisation({ customizations: mixed[' 7']?.customizations, lastCustomizationIndex });
  expect(last).toHaveProperty(String(groupId));
});
