import type { CategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import { upSellingDishes } from './upSellingDishes';

const dish = (id: number, more: Partial<MenuItemView> = {}) =>
  ({ id, in_stock: true, currently_available: '13:00', ...more }) as MenuItemView;
const dishes = [
  ...[dish(1), dish(2), dish(3), dish(4, { in_stock: false }), dish(5, { currently_available: false })],
  ...[dish(6, { secondary_category_id: 9 }), dish(7), dish(8)],
];
const category = (ids: number[], more: object = {}) =>
  ({
    categoryItemsWithAvailabilityTimeSlots: ids.map((id) => ({
      id,
      display_sequence: -id,
      upselling_item: id === 8 ? 0 : 1,
    })),
    subCategoryItemsWithAvailabilityTimeSlots: [],
    ...more,
  }) as unknown as CategoryListEntry;

test('the cart suggests each available dish that is marked as a suggestion only once', () => {
  const hidden = { hidden_for_restaurant: 1 };
  const categories = [
    category([2, 3, 4, 5, 6, 8], {
      subCategoryItemsWithAvailabilityTimeSlots: [
        category([1]),
        category([7], hidden),
        category([7], { hidden_at_outlet_level: 1 }),
      ],
    }),
    category([2, 1]),
    category([7], hidden),
  ];
  const offered = upSellingDishes(categories, (id) => dishes.find((one) => one.id === id));
  expect(offered.map(({ id }) => id)).toEqual([3, 2, 1]);
});
