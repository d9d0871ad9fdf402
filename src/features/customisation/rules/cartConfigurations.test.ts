import type { AddToCartItem, CartItems } from '@/constants/records/cart';
import { putUnits, takeUnits } from '@/features/cart/rules/editCart';
import { cartKeyOf, formateNewItem } from '@/features/cart/rules/formateNewItem';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import {
  type CartConfiguration,
  cartConfigurations,
  configurationToRemove,
  unitOfConfiguration,
} from './cartConfigurations';
import { lastCustomisation } from './lastCustomisation';

const group = (id: number) => ({ [id]: [{ choice_id: id, name: 'One', group_name: 'Group', choicePrice: 20 }] });
const dish = { id: 7, price: 100, translation: {}, addon_groups: [{}], variants: [] } as unknown as ItemToCustomise;
const partner = (id: number, more: Partial<AddToCartItem> = {}): AddToCartItem => ({ id, price: 50, ...more });

const add = (cart: CartItems, item: AddToCartItem) =>
  putUnits(cart, { [cartKeyOf(item.id)]: formateNewItem({ item }) });
const cartOf = (...items: Partial<AddToCartItem>[]) =>
  items.reduce<CartItems>((cart, item) => add(cart, { ...dish, ...item }), {});

const formsIn = (cart: CartItems) => cartConfigurations(dish, cart[' 7']);
const counts = (forms: CartConfiguration[]) => forms.map(({ key, quantity }) => [key, quantity]);

const mixed = cartOf(
  {},
  {},
  { customizations: group(5), amount: 120 },
  { customizations: group(6), amount: 120 },
  { customizations: group(6), amount: 120, children: partner(8) },
  { customizations: group(6), amount: 120, children: partner(9, { customizations: group(4), amount: 70 }) },
);

test('each form in which the cart holds a dish has its own row', () => {
  expect(counts(formsIn(mixed))).toEqual([
    ['plain', 2],
    ['0', 1],
    ['1 8 ', 1],
    ['1 9 0', 1],
    ['1', 1],
  ]);
});

test('a step on a row changes that form alone, its partner with it', () => {
  formsIn(mixed).forEach((form, place) => {
    const more = formsIn(add(mixed, unitOfConfiguration(dish, form, false)));
    const expected = counts(formsIn(mixed)).map(([key, count], row) => [key, Number(count) + (row === place ? 1 : 0)]);
    expect(counts(more)).toEqual(expected);

    const { itemToRemove, customizationIndex, childCustomizationIndex } = configurationToRemove(dish, form, false);
    const childId = itemToRemove.children && cartKeyOf(itemToRemove.children.id);
    const part = { itemId: ' 7', customizationIndex: customizationIndex ?? undefined, childId };
    const fewer = takeUnits(mixed, { ...part, childCustomizationIndex: childCustomizationIndex ?? undefined });
    const left = counts(formsIn(mixed)).reduce((sum, [, count]) => sum + Number(count), 0) - 1;
    expect(counts(formsIn(fewer)).reduce((sum, [, count]) => sum + Number(count), 0)).toBe(left);
  });
});

test('units that are only free can not be changed', () => {
  const free = cartOf({ customizations: { ...group(5), promotional_quantity: 1 }, amount: 120 });
  expect(formsIn(free)).toEqual([]);
});

test.each([
  [0, 5],
  [1, 6],
  [2, 6],
  [undefined, 6],
])('what was chosen last, by the index %p', (lastCustomizationIndex, groupId) => {
  const last = lastCustomisation({ customizations: mixed[' 7']?.customizations, lastCustomizationIndex });
  expect(last).toHaveProperty(String(groupId));
});
