import { memoize } from 'es-toolkit/function/memoize';
import { once } from 'es-toolkit/function/once';
import { report } from '@/api/report';
import type { CategoryListEntry, ItemCategory, MenuItemEntry, SubCategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import { BEST_SELLING_CATEGORY } from './categoryLists';
import { type CategoryContext, dishView } from './dishView';
import { idKey } from './menuIndex';
import type { MenuMode } from './menuMode';

/** A category of the menu, or a section of one. */
export type AnyCategory = CategoryListEntry | SubCategoryListEntry;

type Id = ReturnType<typeof idKey>;

const isBestSellers = ({ category_id }: AnyCategory) => category_id === BEST_SELLING_CATEGORY;

/** Reports a damaged record and returns `undefined`, so that only this dish is missing. */
export const readDish = (mode: MenuMode, entry: MenuItemEntry, context: CategoryContext) => {
  try {
    return dishView(mode, entry, context);
  } catch (error) {
    report('structureCategoryItems', error);
    return undefined;
  }
};

export const categoryContext = ({ offers }: MenuMode, category: ItemCategory): CategoryContext => ({
  category,
  discount: offers.discountOf(category),
  pairs: offers.pairsOf(category),
});

const shownEntriesOf = ({ categoryItemsWithAvailabilityTimeSlots: dishes }: AnyCategory) =>
  new Map(dishes.filter(({ orderingModeData }) => !orderingModeData.hidden).map((dish) => [idKey(dish.id), dish]));

/** The dishes of one category. Each is built when it is first needed, and then kept. */
const dishesOfCategory = (mode: MenuMode, category: AnyCategory, languageId: number, findCompanion: FindDish) => {
  const { category_id, parent_id, translation } = category;
  const entries = shownEntriesOf(category);
  const context = categoryContext(mode, { category_id, title: translation[languageId]?.title, parent_id });
  const dishBuilder = (dishContext: CategoryContext) =>
    memoize((id: Id) => {
      const entry = entries.get(id);
      return entry && readDish(mode, entry, dishContext);
    });
  const dishAlone = dishBuilder(context);

  const dish = memoize((id: Id): MenuItemView | undefined => {
    const alone = dishAlone(id);
    const companionIds = entries.get(id)?.upselling_items ?? [];
    const companions = companionIds.flatMap((companionId) => findCompanion(companionId, category_id) ?? []);
    return alone && companions.length > 0 ? { ...alone, upselling_items: companions } : alone;
  });

  // Companions have none of their own, because two dishes could list each other. They ignore pair offers for the whole
  // category. Without such offers, they share the record of the dish.
  const { pairs } = context;
  const companion =
    pairs.ofCategories.length > 0 ? dishBuilder({ ...context, pairs: { ...pairs, ofCategories: [] } }) : dishAlone;

  return { ids: [...entries.keys()], has: (id: Id) => entries.has(id), dish, companion };
};

/**
 * The dishes of a menu as the screens show them. Each category has its own record of a dish, which is shared by all
 * callers.
 */
export const menuDishes = (mode: MenuMode, categories: AnyCategory[], languageId: number) => {
  // Keeps the best sellers apart, because their dishes belong to the other categories.
  const bestSellers = categories.find(isBestSellers);
  const otherCategories = categories.filter((category) => !isBestSellers(category));
  const categoriesById = new Map(otherCategories.map((category) => [idKey(category.category_id), category] as const));
  const dishesIn = memoize((category: AnyCategory) => dishesOfCategory(mode, category, languageId, findCompanion));

  /** The first category of each dish. */
  const firstCategories = once(() => {
    const categoryOfDish = new Map<Id, AnyCategory>();
    for (const category of otherCategories) {
      for (const id of dishesIn(category).ids) if (!categoryOfDish.has(id)) categoryOfDish.set(id, category);
    }
    return categoryOfDish;
  });

  /** The given category or, if it doesn't have the dish, the first one that does. */
  const categoryWith = (id: Id, categoryId: ServerId | undefined) => {
    const given = categoriesById.get(idKey(categoryId));
    return given && dishesIn(given).has(id) ? given : firstCategories().get(id);
  };

  const findCompanion: FindDish = (itemId, categoryId) => {
    const id = idKey(itemId);
    const category = categoryWith(id, categoryId);
    return category && dishesIn(category).companion(id);
  };

  /** For best sellers that are in no other category of the ordering mode. */
  const loneBestSeller = memoize((id: Id) => {
    const entry = bestSellers && shownEntriesOf(bestSellers).get(id);
    const link = bestSellers?.category_item_links?.find(({ item_id }) => idKey(item_id) === id);
    const category = { category_id: link?.category_id ?? BEST_SELLING_CATEGORY };
    return entry && readDish(mode, entry, categoryContext(mode, category));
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
