import type { AddonGroupView } from '@/constants/records/menuViews';
import { calculateAddonAmount, getDefaultAddonsSelection } from './addonChoices';
import { getFirstInStockVariant } from './getFirstInStockVariant';

const group = (min_addons: number | null, max_addons: number | null, ...inStock: boolean[]) =>
  ({
    addon_id: 5,
    min_addons,
    max_addons,
    translation: { 1: { group_name: 'Extras' } },
    choices: inStock.map((in_stock, place) => ({
      choice_id: place + 1,
      in_stock,
      price: '20',
      translation: { 1: { name: `Choice ${place + 1}` } },
    })),
  }) as unknown as AddonGroupView;

test.each([
  [group(0, 3, true), undefined],
  [group(null, 1, true), undefined],
  [group(1, 1, false, true, true), [2]],
  [group(2, 1, true, true), [1]],
  [group(1, 3, true, true), [1]],
  [group(2, 3, false, false, true), [3]],
  [group(3, null, true, true, true, true), [1, 2, 3]],
  [group(1, 1, false), undefined],
])('a new customisation starts with what is demanded (%#)', (one, chosen) => {
  const selection = getDefaultAddonsSelection([one], 1) as { [groupId: number]: { choice_id: number; name: string }[] };
  expect(selection[5]?.map(({ choice_id }) => choice_id)).toEqual(chosen);
  if (chosen)
    expect(selection[5]?.[0]).toMatchObject({ name: `Choice ${chosen[0]}`, group_name: 'Extras', choicePrice: 20 });
});

test('add-ons cost their own price, else that of the mode; nothing else in a customisation counts', () => {
  const choice = { choice_id: 1, name: '', group_name: '' };
  const chosen = [
    { ...choice, choicePrice: 20 },
    { ...choice, choicePrice: 0, orderingModeData: { price: '15' } },
    { ...choice, choicePrice: 0 },
  ];
  expect(calculateAddonAmount({ 5: chosen, cart_item_id: 9 })).toBe(35);
  expect(calculateAddonAmount({ cart_item_id: 9 })).toBe(0);
});

test.each([
  ['the first that can be ordered', ['-', '+'], ['*', '*'], '1.0'],
  ['else the last in stock itself', ['+', '+'], ['+', '-'], '1.0'],
  ['else the first', ['-', '-'], ['-'], '0.0'],
])('the variant of a new customisation: %s', (_, one, other, expected) => {
  // "*" can be ordered, "+" is in stock but its add-ons are not.
  const groups = [one, other].map((options, place) => ({
    options: options.map((mark, index) => ({
      name: `${place}.${index}`,
      stock: mark === '*',
      orderingModeData: { stock: mark === '-' ? 0 : 1 },
    })),
  }));
  expect(getFirstInStockVariant(groups).firstInStockVariant?.name).toBe(expected);
  expect(getFirstInStockVariant([])).toEqual({});
});
