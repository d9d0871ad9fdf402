import type { MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import { categoryRows } from './categoryRows';

const dish = (id: number) => ({ id }) as MenuItemView;
const opening = { next_available_time_slot_today: '6 PM', next_available_time_slot_today_time: '2024-05-14T18:00:00' };
const section = (category_id: number, ...dishes: number[]): SubCategoryView => ({
  category_id,
  items: dishes.map(dish),
});

/** Rows as text, such as "heading 5" or "dish 1 at 0". */
const read = (categoryItems: MenuItemView[], subCategoryItems: SubCategoryView[], nextOpening?: typeof opening) =>
  categoryRows({ categoryItems, subCategoryItems, nextOpening }).map((row) => {
    if (row.kind === 'dish') return `dish ${row.foodItem.id} at ${row.index}${row.isSectionEnd ? ' ends' : ''}`;
    return row.kind === 'heading' ? `heading ${row.key}` : row.kind;
  });

it('the category screen lists dishes last if the closed outlet opens before they are available', () => {
  const atOpening = (id: number) => ({ ...dish(id), ...opening });
  expect(read([dish(1), atOpening(2), atOpening(3)], [], opening)).toEqual([
    'title',
    'dish 2 at 0',
    'dish 3 at 1',
    'dish 1 at 0',
    'footer',
  ]);
});

it('the category screen lists the dishes of each section under its heading', () => {
  expect(read([dish(9)], [section(5, 1, 2), section(6, 3)])).toEqual([
    'title',
    'chips',
    'heading 5',
    'dish 1 at 0',
    'dish 2 at 1 ends',
    'heading 6',
    'dish 3 at 0',
    'footer',
  ]);
});

it('the category screen shows no heading for a single section', () => {
  expect(read([], [section(5, 1)])).toEqual(['title', 'dish 1 at 0', 'footer']);
});

it('a dish that is in two sections has a different key in each', () => {
  const keys = categoryRows({
    categoryItems: [],
    subCategoryItems: [section(5, 1), section(6, 1)],
  }).map(({ key }) => key);
  expect(new Set(keys).size).toBe(keys.length);
});
