import { memoize } from 'es-toolkit/function/memoize';
import { report } from '@/api/report';
import type { CategoryListEntry, ItemCategory, MenuItemEntry, SubCategoryListEntry } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import { type CategoryContext, dishView } from './dishView';
import { idKey } from './menuIndex';
import type { MenuInMode } from './menuInMode';

/** A category of the menu, or a section of one. */
export type AnyCategory = CategoryListEntry | SubCategoryListEntry;

/** Each category, followed by its sections. */
export const withSections = (categories: CategoryListEntry[]): AnyCategory[] =>
  categories.flatMap((category) => [category, ...category.subCategoryItemsWithAvailabilityTimeSlots]);

/** An id that `idKey` has made comparable. */
export type DishKey = ReturnType<typeof idKey>;

/** The dishes of a category that aren't hidden in the ordering mode, by id. */
export const shownEntriesOf = ({ categoryItemsWithAvailabilityTimeSlots: dishes }: AnyCategory) =>
  new Map(dishes.filter(({ orderingModeData }) => !orderingModeData.hidden).map((dish) => [idKey(dish.id), dish]));

export const categoryContext = ({ offers }: MenuInMode, category: ItemCategory): CategoryContext => ({
  category,
  discount: offers.discountOf(category),
  pairs: offers.pairsOf(category),
});

/** If the dish's record is damaged, reports that and returns `undefined`, so that only this dish is missing. */
export const readDish = (menu: MenuInMode, entry: MenuItemEntry, context: CategoryContext) => {
  try {
    return dishView(menu, entry, context);
  } catch (error) {
    report('structureCategoryItems', error);
    return undefined;
  }
};

interface CategorySource {
  menu: MenuInMode;
  languageId: number;
  /** Finds a companion of a dish: another dish that is suggested with it, perhaps from another category. */
  findCompanion: FindDish;
}

/** The dishes of one category. Each is built when it is first needed, and then kept. */
export const categoryDishes = (category: AnyCategory, { menu, languageId, findCompanion }: CategorySource) => {
  const { category_id, parent_id, translation } = category;
  const entries = shownEntriesOf(category);
  const context = categoryContext(menu, { category_id, title: translation[languageId]?.title, parent_id });
  const build = (id: DishKey, dishContext: CategoryContext) => {
    const entry = entries.get(id);
    return entry && readDish(menu, entry, dishContext);
  };
  const dishWithoutCompanions = memoize((id: DishKey) => build(id, context));

  const dish = memoize((id: DishKey): MenuItemView | undefined => {
    const alone = dishWithoutCompanions(id);
    const companionIds = entries.get(id)?.upselling_items ?? [];
    const companions = companionIds.flatMap((companionId) => findCompanion(companionId, category_id) ?? []);
    return alone && companions.length > 0 ? { ...alone, upselling_items: companions } : alone;
  });

  // Companions are dishes that are suggested with another one. They have no companions of their own, because two dishes
  // could list each other. They also ignore pair offers for the whole category. If there are no such offers,
  // `dishWithoutCompanions` already returns the right record.
  const hasCategoryPairs = context.pairs.ofCategories.length > 0;
  const companionContext = { ...context, pairs: { ...context.pairs, ofCategories: [] } };
  const companion = hasCategoryPairs ? memoize((id: DishKey) => build(id, companionContext)) : dishWithoutCompanions;

  return { ids: [...entries.keys()], has: (id: DishKey) => entries.has(id), dish, companion };
};
