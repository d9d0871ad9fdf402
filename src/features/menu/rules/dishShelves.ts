import { memoize } from 'es-toolkit/function/memoize';
import { report } from '@/api/report';
import type { CategoryListEntry, ItemCategory, MenuItemEntry, SubCategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { BEST_SELLING_CATEGORY } from './categoryLists';
import { type DishPlace, dishView } from './dishView';
import { idKey } from './menuIndex';
import type { MenuMode } from './menuMode';

/** A category of the menu, or a section of one. */
export type AnyCategory = CategoryListEntry | SubCategoryListEntry;

type Id = ReturnType<typeof idKey>;

/** A dish whose record is damaged is left out. */
export const readDish = (mode: MenuMode, entry: MenuItemEntry, place: DishPlace) => {
  try {
    return dishView(mode, entry, place);
  } catch (error) {
    report('structureCategoryItems', error);
    return undefined;
  }
};

export const placeIn = ({ offers }: MenuMode, category: ItemCategory): DishPlace => ({
  category,
  discount: offers.discountOf(category),
  pairs: offers.pairsOf(category),
});

const shownDishesOf = ({ categoryItemsWithAvailabilityTimeSlots: dishes }: AnyCategory) =>
  new Map(dishes.filter(({ orderingModeData }) => !orderingModeData.hidden).map((dish) => [idKey(dish.id), dish]));

/**
 * The dishes of a menu as the screens show them. A dish belongs to the category in which it stands and is one record
 * there, whoever asks.
 */
export const dishShelves = (mode: MenuMode, categories: AnyCategory[], languageId: number) => {
  const shelfOf = memoize((category: AnyCategory) => {
    const { category_id, parent_id, translation } = category;
    const place = placeIn(mode, { category_id, title: translation[languageId]?.title, parent_id });
    const entries = shownDishesOf(category);
    const read = (where: DishPlace) =>
      memoize((id: Id) => {
        const entry = entries.get(id);
        return entry && readDish(mode, entry, where);
      });

    const alone = read(place);
    const withCompanions = memoize((id: Id): MenuItemView | undefined => {
      const dish = alone(id);
      const names = entries.get(id)?.upselling_items ?? [];
      const companions = names.flatMap((name) => shelfWith(name, category_id)?.companion(idKey(name)) ?? []);
      return dish && companions.length > 0 ? { ...dish, upselling_items: companions } : dish;
    });
    const dish = (id: Id) => (entries.get(id)?.upselling_items?.length ? withCompanions(id) : alone(id));
    return {
      ids: [...entries.keys()],
      has: (id: Id) => entries.has(id),
      dish,
      /** Beside another dish it brings none of its own, or two could name each other for ever. */
      companion:
        place.pairs.ofCategories.length > 0 ? read({ ...place, pairs: { ...place.pairs, ofCategories: [] } }) : alone,
    };
  });

  const categoriesById = new Map(categories.map((category) => [idKey(category.category_id), category] as const));

  /** Where each dish is found first. Best sellers stand in a category of their own, but belong to another. */
  let firstCategories: Map<Id, AnyCategory> | undefined;
  const findFirstCategories = () => {
    const homes = new Map<Id, AnyCategory>();
    for (const category of categories) {
      if (category.category_id === BEST_SELLING_CATEGORY) continue;
      for (const id of shownDishesOf(category).keys()) if (!homes.has(id)) homes.set(id, category);
    }
    return homes;
  };

  /** That of the named category or, if the dish has left it, of the first that has it. */
  const shelfWith = (itemId: ServerId, categoryId: ServerId | undefined) => {
    const id = idKey(itemId);
    const named = categoryId === BEST_SELLING_CATEGORY ? undefined : categoriesById.get(idKey(categoryId));
    if (named && shelfOf(named).has(id)) return shelfOf(named);
    firstCategories ??= findFirstCategories();
    const first = firstCategories.get(id);
    return first && shelfOf(first);
  };

  /** The ordering mode may lack the category of a dish that still stands among the best sellers. */
  const loneBestSeller = memoize((id: Id) => {
    const bestSellers = categoriesById.get(BEST_SELLING_CATEGORY);
    const entry = bestSellers && shownDishesOf(bestSellers).get(id);
    const link = bestSellers?.category_item_links?.find(({ item_id }) => idKey(item_id) === id);
    const category = { category_id: link?.category_id ?? BEST_SELLING_CATEGORY };
    return entry && readDish(mode, entry, placeIn(mode, category));
  });

  const findDish = (itemId: ServerId, categoryId?: ServerId) => {
    const id = idKey(itemId);
    const shelf = shelfWith(itemId, categoryId);
    return shelf ? shelf.dish(id) : loneBestSeller(id);
  };

  /** One that sells from several categories is named for each of them, and listed once. */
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
