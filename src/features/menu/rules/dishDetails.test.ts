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
  ['all details', '250 ml | serves 2 people | 320 kcal | contains Milk, Nuts', { ...portion, allergens }, 1],
  ['a range of servings', 'serves 1-2 people', { serves: '1-2', serves_unit: 'people' }, 1],
  ['only allergens', 'contains Milk, Nuts', { allergens }, 1],
  ['only zeros', '', { quantity: 0, serves: '0', calories: '0.00' }, 1],
  ['missing translations', '250  | serves 2 people', { ...portion, calories: null }, 2],
])('a dish with %s is described as "%s"', (_, expected, known, languageId) => {
  const foodItem = { quantity_unit_translations: {}, allergens: [], ...known } as unknown as MenuItemView;
  expect(dishDetails(foodItem, languageId, (_key, fallback = '') => fallback)).toBe(expected);
});
