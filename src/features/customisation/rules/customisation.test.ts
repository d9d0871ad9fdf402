import type { CachedMenu } from '@/constants/records/menu';
import type { AddonGroupView, VariantOptionView } from '@/constants/records/menuViews';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { canChangeVariant } from './canChangeVariant';
import {
  chooseVariant,
  type Customisation,
  forgetMaximumErrors,
  hasErrors,
  startCustomisation,
  toggleChoice,
} from './customisation';
import { customisedItem } from './customisedItem';
import { errorTextOnAdd, groupErrorTexts } from './errorTexts';
import { getChoiceSelectionStatement } from './groupRules';

const label = (_: string, fallback = '') => fallback;

const group = (addon_id: number, min_addons: number, max_addons: number) =>
  ({
    addon_id,
    min_addons,
    max_addons,
    translation: { 1: { group_name: `Group ${addon_id}` } },
    choices: [1, 2, 3].map((number) => ({
      choice_id: addon_id * 10 + number,
      in_stock: true,
      price: 10 * number,
      translation: { 1: { name: `Choice ${number}` } },
    })),
  }) as unknown as AddonGroupView;

const size = (id: number, price: number, more: object = {}) =>
  ({
    id,
    stock: true,
    price,
    orderingModeData: { price, stock: 1 },
    translation: { 1: { title: `Size ${id}` } },
    addons: [group(12, 1, 2), group(40, 0, 1)],
    ...more,
  }) as unknown as VariantOptionView;

const sizes = [size(1, 100), size(2, 150, { discounted_price: 120 })];
const dish = {
  id: 7,
  price: 100,
  orderingModeData: { price: 100 },
  translation: { 1: { title: 'Dish' } },
  variants: [{ id: 3, translation: { 1: { title: 'Size' } }, options: sizes }],
  addon_groups: [],
} as unknown as ItemToCustomise;
const plainDish = { ...dish, variants: [], addon_groups: [group(12, 2, 3)] };

const chosenIn = ({ selectedAddOnsByGroup }: Customisation, groupId: number) =>
  selectedAddOnsByGroup[groupId]?.map(({ choice_id }) => choice_id);

const tick = (customisation: Customisation, addonGroup: AddonGroupView, ...numbers: number[]) =>
  numbers.reduce((result, number) => {
    const choice = addonGroup.choices[number - 1];
    return choice ? toggleChoice(result, choice, addonGroup, 1) : result;
  }, customisation);

test('choosing another size resets the add-ons to the required ones', () => {
  const first = startCustomisation(dish, 1);
  expect(first.selectedVariant?.id).toBe(1);
  expect(chosenIn(first, 12)).toEqual([121]);

  const other = chooseVariant(tick(first, group(40, 0, 1), 3), size(2, 150), 1);
  expect(other.selectedVariant?.id).toBe(2);
  expect(other.selectedAddOnsByGroup).toEqual({ 12: [expect.objectContaining({ choice_id: 121 })] });
});

describe('a cart line', () => {
  const line = (variant_id: number) => ({
    ...dish,
    isCartItemUpdate: true,
    itemId: ' 7',
    customizationIndex: 0,
    cartItem: {
      customizationIndex: 0,
      cart_item_id: 5,
      customizations: [
        {
          12: [{ choice_id: 122, name: 'Choice 2', group_name: 'Group 12', choicePrice: 20 }],
          variant_information: { variant_id, variant_group_id: 3, title: 'Size' },
          addon_information: { quantity: 1, total_price_with_addon: 170, total_amount: 170, cart_item_id: 88 },
        },
      ],
    },
  });
  const edited = line(2) as unknown as ItemToCustomise;

  test('gets its add-ons back when the guest selects its original size again', () => {
    const start = startCustomisation(edited, 1);
    expect([start.selectedVariant?.id, chosenIn(start, 12)]).toEqual([2, [122]]);
    const away = chooseVariant(start, size(1, 100), 1);
    expect(chosenIn(away, 12)).toEqual([121]);
    expect(chosenIn(chooseVariant(away, size(2, 150), 1), 12)).toEqual([122]);
  });

  test('opens with the first available size selected if its own size is no longer on the menu', () => {
    const start = startCustomisation(line(99) as unknown as ItemToCustomise, 1);
    expect([start.selectedVariant?.id, chosenIn(start, 12)]).toEqual([1, [121]]);
  });

  test('keeps the id that the server gave it', () => {
    const { customizations } = customisedItem(startCustomisation(edited, 1), { isMember: false, languageId: 1 });
    expect(customizations).toMatchObject({ cart_item_id: 88, variant_information: { variant_id: 2 } });
  });
});

test('the error for too many choices disappears after a while, but the one for too few stays', () => {
  const extras = group(12, 2, 3);
  const demanding = { ...group(9, 1, 0), max_addons: 2 };
  const item = { ...plainDish, addon_groups: [extras, demanding] };
  const few = tick(startCustomisation(item, 1), extras, 1);
  expect(chosenIn(few, 12)).toEqual([122]);
  expect(groupErrorTexts(few, 1, label)).toEqual(['Error for Group 12: too few options']);

  const both = tick(few, demanding, 2, 3);
  expect(chosenIn(both, 9)).toEqual([91, 92]);
  expect(groupErrorTexts(both, 1, label)).toHaveLength(2);
  expect(errorTextOnAdd(both, 1, label)).toBe('Please select atleast 1 and upto 2 option(s) from Group 9');

  const later = forgetMaximumErrors(both);
  expect(errorTextOnAdd(later, 1, label)).toBe('Please select atleast 2 and upto 3 option(s) from Group 12');
  expect(hasErrors(tick(later, extras, 1))).toBe(false);
});

test.each([
  [1, 1, 'Please select any one option'],
  [0, 3, 'You can select upto 3 option(s)'],
  [0, 1, 'You can select upto 1 option(s)'],
  [2, 4, 'Please select atleast 2 and upto 4 option(s)'],
  [2, 0, 'Please select atleast 2 option(s)'],
  [0, 0, undefined],
])('the hint for a group with a minimum of %p and a maximum of %p is %p', (min_addons, max_addons, statement) => {
  expect(getChoiceSelectionStatement({ min_addons, max_addons }, label)).toBe(statement);
});

test.each([
  ['a size and add-ons', { price: 100, amount: 110, amount_without_discount: 110 }, dish, 1],
  ['a discounted size', { price: 120, amount: 130, amount_without_discount: 160 }, dish, 2],
  ['add-ons but no sizes', { price: 100, amount: 130, amount_without_discount: 130 }, plainDish, undefined],
])('a dish with %s has the prices %j', (_, prices, item, sizeId) => {
  const start = startCustomisation(item, 1);
  const option = sizes.find(({ id }) => id === sizeId);
  const chosen = option ? chooseVariant(start, option, 1) : start;
  expect(customisedItem(chosen, { isMember: false, languageId: 1 })).toMatchObject({ qty: 1, ...prices });
});

test('a dish is added without customisations if the guest has chosen no add-ons or removed them', () => {
  const extras = group(12, 0, 3);
  const start = startCustomisation({ ...plainDish, addon_groups: [extras] }, 1);
  for (const customisation of [start, tick(start, extras, 1, 1)]) {
    const unit = customisedItem(customisation, { isMember: false, languageId: 1 });
    expect(unit).not.toHaveProperty('customizations');
  }
});

test.each([
  ["cannot change the size of a pair's first dish", false, 'coupled_offer', false],
  ["can change the size of a pair's second dish", true, 'coupled_offer', true],
  ["can change the size of a pair's first dish if both dishes share a category", false, 'bogo_with_view', true],
])('guests %s', (_, isChildItem, offer_type, expected) => {
  const item = { ...dish, category: { category_id: 4 }, isCartItemUpdate: true, childId: ' 8', isChildItem };
  const menu = { offers: [{ offer_type, coupled_categories: [{ secondary_category_id: 4 }] }] };
  expect(canChangeVariant(item as ItemToCustomise, menu as CachedMenu)).toBe(expected);
});
