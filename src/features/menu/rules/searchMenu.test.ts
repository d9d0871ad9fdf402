import type { MenuItem } from '@/constants/records/menu';
import { category, dish, section, texts, viewOf } from './menu.fixture';
import { searchMenu } from './searchMenu';

const named = (id: number, title: string, description = '', language = 1): MenuItem =>
  dish(id, { stock: id === 1 ? 0 : 1 }, { item_translations: texts({ title, description }, language) });

const titled = (title: string) => ({ category_translations: texts({ title }) });

const menu = {
  items: [
    named(1, 'Paneer Roll'),
    named(2, 'Butter Naan', 'with paneer or पको\u095cा'),
    named(3, "Grandma's Lassi"),
    named(4, 'पनीर रोल', '', 2),
    dish(5, {}, { item_translations: undefined }),
    dish(6, { hidden: 1 }),
  ],
  categories: [
    category(7, [1, 2, 3, 4, 5], titled('Street food')),
    category(8, [3], titled('Drinks')),
    category(9, [1], { ...titled('Staff'), hidden_for_restaurant: 1 }),
    category(10, [6], titled('Pizza')),
  ],
  sub_categories: [
    section(81, 8, [1, 3], titled('Cold')),
    section(82, 8, [2], titled('Paneer corner')),
    section(83, 8, [1], { ...titled('Secret'), hidden_for_restaurant: 1 }),
    section(84, 8, [1], { ...titled('Closed'), hidden_at_outlet_level: 1 }),
  ],
};

/** Each result as text: the category, its dishes, then each section with its dishes. */
const find = (text: string) =>
  searchMenu(viewOf(menu), text, 1).map(({ searchResult, searchedCategoryItems, searchedSubCategoryItems }) => {
    const ids = searchedCategoryItems.map(({ id }) => id).join();
    const sections = searchedSubCategoryItems.map(
      ({ category_id, items }) => `${category_id}:${items.map(({ id }) => id).join()}`,
    );
    return [searchResult.category_id, ids, ...sections].join(' ').trim();
  });

test.each([
  ['ignores upper and lower case, and lists sold-out dishes last', 'PANEER', ['7 2,1', '8  81:1 82:2']],
  ['finds parts of words', 'neer ro', ['7 1', '8  81:1']],
  ['finds all dishes of a category by its title', 'street', ['7 2,3,4,5,1']],
  ["finds all dishes of a category's sections by the category's title", 'drink', ['8 3 81:3,1 82:2']],
  ['finds a dish in each category and section that has it', 'lassi', ['7 3', '8 3', '8  81:3']],
  ['treats curly and straight apostrophes alike', 'grandma’s', ['7 3', '8 3', '8  81:3']],
  // The menu has this letter as one character, the search as a letter and a dot.
  ['finds Hindi letters that are encoded differently', 'पको\u0921\u093cा', ['7 2', '8  82:2']],
  ['ignores titles in other languages', 'पनीर', []],
  ['finds no category without visible dishes', 'pizza', []],
])('the search %s', (_, text, groups) => {
  expect(find(text)).toEqual(groups);
});
