import type { MenuItemView } from '@/constants/records/menuViews';
import { dishDetails } from './dishDetails';

const portion = {
  quantity: 250,
  quantity_unit_translations: { 1: { display_name: 'ml' } },
  serves: '2',
  serves_unit: 'people',
  calories: 320,
};
const allergens = ['Milk', 'Nuts'].map((display_name, id) => ({ id, translation: { 1: { display_name } } }));

it.each([
  ['all details', { ...portion, allergens }, 1, '250 ml | serves 2 people | 320 kcal | contains Milk, Nuts'],
  ['a range of servings', { serves: '1-2', serves_unit: 'people' }, 1, 'serves 1-2 people'],
  ['only allergens', { allergens }, 1, 'contains Milk, Nuts'],
  ['only zeros', { quantity: 0, serves: '0', calories: '0.00' }, 1, ''],
  ['missing translations', { ...portion, calories: null }, 2, '250  | serves 2 people'],
])('describes a dish with %s', (_, known, languageId, expected) => {
  const foodItem = { quantity_unit_translations: {}, allergens: [], ...known } as unknown as MenuItemView;
  expect(dishDetails(foodItem, languageId, (_key, fallback = '') => fallback)).toBe(expected);
});
