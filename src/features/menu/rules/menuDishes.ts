import { partition } from 'es-toolkit/array/partition';
import { memoize } from 'es-toolkit/function/memoize';
import { once } from 'es-toolkit/function/once';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import {
  type AnyCategory,
  categoryContext,
  categoryDishes,
  type DishKey,
  readDish,
  shownEntriesOf,
} from './categoryDishes';
import { BEST_SELLING_CATEGORY } from './categoryLists';
import { idKey } from './menuIndex';
import type { MenuInMode } from './menuInMode';

const isBestSellers = ({ category_id }: AnyCategory) => category_id === BEST_SELLING_CATEGORY;

/**
 * The dishes of a menu as the screens show them. Each category has its own record of a dish, which is shared by all
 * callers.
 */
export const menuDishes = (menu: MenuInMode, categories: AnyCategory[], languageId: number) => {
  // Keeps the best sellers apart, because their dishes belong to the other categories.
  const [[bestSellers], otherCategories] = partition(categories, isBestSellers);
  const categoriesById = new Map(otherCategories.map((category) => [idKey(category.category_id), category]));
  const dishesIn = memoize((category: AnyCategory) => categoryDishes(category, { menu, languageId, findCompanion }));

  /** The first category of each dish. */
  const firstCategories = once(() => {
    const categoryOfDish = new Map<DishKey, AnyCategory>();
    for (const category of otherCategories) {
      for (const id of dishesIn(category).ids) if (!categoryOfDish.has(id)) categoryOfDish.set(id, category);
    }
    return categoryOfDish;
  });

  /** The given category or, if it doesn't have the dish, the first one that does. */
  const categoryWith = (id: DishKey, categoryId: ServerId | undefined) => {
    const given = categoriesById.get(idKey(categoryId));
    return given && dishesIn(given).has(id) ? given : firstCategories().get(id);
  };

  const findCompanion: FindDish = (itemId, categoryId) => {
    const id = idKey(itemId);
    const category = categoryWith(id, categoryId);
    return category && dishesIn(category).companion(id);
  };

  /** For best sellers that are in no other category of the ordering mode. */
  const loneBestSeller = memoize((id: DishKey) => {
    const entry = bestSellers && shownEntriesOf(bestSellers).get(id);
    const link = bestSellers?.category_item_links?.find(({ item_id }) => idKey(item_id) === id);
    const category = { category_id: link?.category_id ?? BEST_SELLING_CATEGORY };
    return entry && readDish(menu, entry, categoryContext(menu, category));
  });

  const findDish: FindDish = (itemId, categoryId) => {
    const id = idKey(itemId);
    const category = categoryWith(id, categoryId);
    return category ? dishesIn(category).dish(id) : loneBestSeller(id);
  };

  /** Lists each dish once, even if the server links it once for each of its categories. */
  const bestSellersOf = ({ category_item_links }: AnyCategory) => {
    const links = new Map(category_item_links?.map((link) => [idKey(link.item_id), link]));
    return [...links.values()].flatMap(({ item_id, category_id }) => findDish(item_id, category_id) ?? []);
  };

  const dishesOf = (category: AnyCategory): MenuItemView[] => {
    if (isBestSellers(category)) return bestSellersOf(category);
    const { ids, dish } = dishesIn(category);
    return ids.flatMap((id) => dish(id) ?? []);
  };

  return { findDish, dishesOf };
};
