import { uniqBy } from 'es-toolkit/array/uniqBy';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import { isAvailableNow } from './byAvailability';
import type { AnyCategory } from './categoryDishes';
import { isSectionShown } from './categoryLists';
import { inSequence } from './inSequence';

/** True if the dish is sold with a second one, which the guest can't choose in the cart. */
const needsPartner = ({ secondary_category_id, first_in_stock_variant }: MenuItemView) =>
  Boolean(secondary_category_id || first_in_stock_variant?.secondary_category_id);

/** The available dishes that the restaurant wants the cart to suggest. Leaves out dishes that are sold in pairs. */
export const upSellingDishes = (categories: CategoryListEntry[], findDish: FindDish): MenuItemView[] => {
  const dishesOf = ({ category_id, categoryItemsWithAvailabilityTimeSlots: entries }: AnyCategory) =>
    inSequence(entries.filter(({ upselling_item }) => upselling_item)).flatMap(
      ({ id }) => findDish(id, category_id) ?? [],
    );
  const dishes = categories
    .filter(({ hidden_for_restaurant }) => !hidden_for_restaurant)
    .flatMap((category) => [
      ...dishesOf(category),
      ...category.subCategoryItemsWithAvailabilityTimeSlots
        .filter((section) => isSectionShown(section) && !section.hidden_for_restaurant)
        .flatMap(dishesOf),
    ]);
  const offered = dishes.filter((dish) => isAvailableNow(dish) && !needsPartner(dish));
  return uniqBy(offered, ({ id }) => String(id));
};
