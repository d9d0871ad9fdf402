import type { AddonGroupView } from '@/constants/records/menuViews';
import { calculateAddonAmount, getDefaultAddonsSelection } from './addonChoices';
import { getFirstInStockVariant } from './getFirstInStockVariant';

const group = (min_addons: number | null, max_addons: number | null, ...inStock: boolean[]) =>
  ({
    addon_id: 5,
    min_addons,
    max_addons,
    translation: { 1: { group_name: 'Extras' } },
    choices: inStock.map((in_stock, index) => ({
      choice_id: index + 1,
      in_stock,
      price: '20',
      translation: { 1: { name: `Choice ${index + 1}` } },
    })),
  }) as unknown as AddonGroupView;

test.each([
  ['no choice from an optional group', group(0, 3, true), undefined],
  ['no choice from a group without a minimum', group(null, 1, true), undefined],
  ['the first choice in stock', group(1, 1, false, true, true), [2]],
  ['one choice if the maximum is one, even if the minimum is two', group(2, 1, true, true), [1]],
  ['one choice if one to three are allowed', group(1, 3, true, true), [1]],
  ['the only choice in stock if two are required', group(2, 3, false, false, true), [3]],
  ['all required choices if there is no maximum', group(3, null, true, true, true, true), [1, 2, 3]],
  ['no choice if all are sold out', group(1, 1, false), undefined],
])('a new customisation starts with %s', (_, one, chosen) => {
  const selection = getDefaultAddonsSelection([one], 1) as { [groupId: number]: { choice_id: number; name: string }[] };
  expect(selection[5]?.map(({ choice_id }) => choice_id)).toEqual(chosen);
  if (chosen)
    expect(selection[5]?.[0]).toMatchObject({ name: `Choice ${chosen[0]}`, group_name: 'Extras', choicePrice: 20 });
});

test("add-ons without a price of their own use the ordering mode's price", () => {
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
  ['the first variant that can be ordered', ['-', '+'], ['*', '*'], '1.0'],
  ['the last variant in stock if none can be ordered', ['+', '+'], ['+', '-'], '1.0'],
  ['the first variant if none is in stock', ['-', '-'], ['-'], '0.0'],
])('a new customisation starts with %s', (_, one, other, expected) => {
  // "*" can be ordered, "+" is in stock but its add-ons are not, "-" has sold out.
  const groups = [one, other].map((options, groupIndex) => ({
    options: options.map((mark, index) => ({
      name: `${groupIndex}.${index}`,
      stock: mark === '*',
      orderingModeData: { stock: mark === '-' ? 0 : 1 },
    })),
  }));
  expect(getFirstInStockVariant(groups).firstInStockVariant?.name).toBe(expected);
  expect(getFirstInStockVariant([])).toEqual({});
});
