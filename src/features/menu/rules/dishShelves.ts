import { memoize } from 'es-toolkit/function/memoize';
import { report } from '@/api/report';
import type { CategoryListEntry, ItemCategory, MenuItemEntry, SubCategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { BEST_SELLING_CATEGORY } from './categoryLists';
import { type CategoryContext, dishView } from './dishView';
import { idKey } from './menuIndex';
import type { MenuMode } from './menuMode';

/** A category of the menu, or a section of one. */
export type AnyCategory = CategoryListEntry | SubCategoryListEntry;

type Id = ReturnType<typeof idKey>;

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

const shownDishesOf = ({ categoryItemsWithAvailabilityTimeSlots: dishes }: AnyCategory) =>
  new Map(dishes.filter(({ orderingModeData }) => !orderingModeData.hidden).map((dish) => [idKey(dish.id), dish]));

/**
 * The dishes of a menu as the screens show them. Each category has its own record of a dish, which is built once and
 * shared by all callers.
 */
export const dishShelves = (mode: MenuMode, categories: AnyCategory[], languageId: number) => {
  const shelfOf = memoize((category: AnyCategory) => {
    const { category_id, parent_id, translation } = category;
    const context = categoryContext(mode, { category_id, title: translation[languageId]?.title, parent_id });
    const entries = shownDishesOf(category);
    const read = (dishContext: CategoryContext) =>
      memoize((id: Id) => {
        const entry = entries.get(id);
        return entry && readDish(mode, entry, dishContext);
      });

    const alone = read(context);
    const withCompanions = memoize((id: Id): MenuItemView | undefined => {
      const dish = alone(id);
      const companionIds = entries.get(id)?.upselling_items ?? [];
      const companions = companionIds.flatMap(
        (companionId) => shelfWith(companionId, category_id)?.companion(idKey(companionId)) ?? [],
      );
      return dish && companions.length > 0 ? { ...dish, upselling_items: companions } : dish;
    });
    const dish = (id: Id) => (entries.get(id)?.upselling_items?.length ? withCompanions(id) : alone(id));
    return {
      ids: [...entries.keys()],
      has: (id: Id) => entries.has(id),
      dish,
      /**
       * The dish as a companion of another one. It has no companions of its own, because two dishes could list each
       * other. It also ignores pair offers for its whole category.
       */
      companion:
        context.pairs.ofCategories.length > 0
          ? read({ ...context, pairs: { ...context.pairs, ofCategories: [] } })
          : alone,
    };
  });

  const categoriesById = new Map(categories.map((category) => [idKey(category.category_id), category] as const));

  /** The first category of each dish. Ignores the best sellers, because their dishes belong to other categories. */
  let firstCategories: Map<Id, AnyCategory> | undefined;
  const findFirstCategories = () => {
    const categoryOfDish = new Map<Id, AnyCategory>();
    for (const category of categories) {
      if (category.category_id === BEST_SELLING_CATEGORY) continue;
      for (const id of shownDishesOf(category).keys()) if (!categoryOfDish.has(id)) categoryOfDish.set(id, category);
    }
    return categoryOfDish;
  };

  /** The shelf of the given category or, if it doesn't have the dish, of the first one that does. */
  const shelfWith = (itemId: ServerId, categoryId: ServerId | undefined) => {
    const id = idKey(itemId);
    const named = categoryId === BEST_SELLING_CATEGORY ? undefined : categoriesById.get(idKey(categoryId));
    if (named && shelfOf(named).has(id)) return shelfOf(named);
    firstCategories ??= findFirstCategories();
    const first = firstCategories.get(id);
    return first && shelfOf(first);
  };

  /** For best sellers that are in no other category of the ordering mode. */
  const loneBestSeller = memoize((id: Id) => {
    const bestSellers = categoriesById.get(BEST_SELLING_CATEGORY);
    const entry = bestSellers && shownDishesOf(bestSellers).get(id);
    const link = bestSellers?.category_item_links?.find(({ item_id }) => idKey(item_id) === id);
    const category = { category_id: link?.category_id ?? BEST_SELLING_CATEGORY };
    return entry && readDish(mode, entry, categoryContext(mode, category));
  });

  const findDish = (itemId: ServerId, categoryId?: ServerId) => {
    const id = idKey(itemId);
    const shelf = shelfWith(itemId, categoryId);
    return shelf ? shelf.dish(id) : loneBestSeller(id);
  };

  /** Lists each dish once, even if the server links it once for each of its categories. */
  const bestSellersOf = ({ category_item_links }: AnyCategory) => {
    const links = new Map(category_item_links?.map((link) => [idKey(link.item_id), link]));
    return [...links.values()].flatMap(({ item_id, category_id }) => findDish(item_id, category_id) ?? []);
  };

  return {
    findDish,
    dishesOf: (category: AnyCategory): MenuItemView[] =>
      category.category_id === BEST_SELLING_CATEGORY
        ? bestSellersOf(category)
        : shelfOf(category).ids.flatMap((id) => shelfOf(category).dish(id) ?? []),
  };
};
