import { sortBy } from 'es-toolkit/array/sortBy';
import type {
  CategoryListEntry,
  MenuCategory,
  MenuItem,
  MenuItemEntry,
  MenuSubCategory,
  OrderingModeData,
  SubCategoryListEntry,
  VariantGroupView,
} from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { getFirstInStockVariant } from '@/features/customisation/rules/getFirstInStockVariant';
import { modeDataOf } from './inMode';
import type { MenuInMode } from './menuInMode';
import { readEach } from './readEach';
import { translationOf } from './translationOf';
import { filterVariants } from './variantViews';

export const BEST_SELLING_CATEGORY = 'BEST_SELLING_CATEGORY';

/** Price and stock come from a variant, if possible one in stock. Only the dish itself says whether it is hidden. */
const withVariantPrice = (dishData: OrderingModeData, groups: VariantGroupView[]): OrderingModeData => {
  const variantData = getFirstInStockVariant(groups).firstInStockVariant?.orderingModeData;
  if (!variantData) return dishData;
  const isSameVisibility = Boolean(variantData.hidden) === Boolean(dishData.hidden);
  // Copying a record is slow on phones, so only copy it if `hidden` differs.
  return isSameVisibility ? variantData : { ...variantData, hidden: dishData.hidden };
};

/**
 * A dish as the category lists store it. `undefined` if the ordering mode doesn't offer the dish, or offers none of its
 * variants. Names each field, because copying thousands of records with a spread is slow on phones.
 */
export const entryOf = (menu: MenuInMode, item: MenuItem, categoryId?: ServerId): MenuItemEntry | undefined => {
  const data = modeDataOf(item.item_ordering_mode_details, menu.tab);
  if (!data) return undefined;
  const variantGroups = filterVariants(menu, item.variant_links);
  if (item.variant_links?.length && variantGroups.length === 0) return undefined;
  const availability = menu.hours.availabilityOf(data);
  return {
    id: item.id,
    display_sequence: item.display_sequence,
    food_type: item.food_type,
    show_agmark: item.show_agmark,
    image_id: item.image_id,
    item_translations: item.item_translations,
    badge_links: item.badge_links,
    addon_groups: item.addon_groups,
    variant_links: item.variant_links,
    upselling_items: item.upselling_items,
    upselling_item: item.upselling_item,
    is_exclusive: item.is_exclusive,
    item_ordering_mode_details: item.item_ordering_mode_details,
    orderingModeData: withVariantPrice(data, variantGroups),
    next_available_time: availability.next_available_time,
    next_available_time_time: availability.next_available_time_time,
    current_availability: availability.current_availability,
    current_availability_time: availability.current_availability_time,
    next_available_time_slot_today: availability.next_available_time_slot_today,
    next_available_time_slot_today_time: availability.next_available_time_slot_today_time,
    next_available_time_slot_tomorrow: availability.next_available_time_slot_tomorrow,
    next_available_time_slot_tomorrow_time: availability.next_available_time_slot_tomorrow_time,
    next_available_day_time_slot: availability.next_available_day_time_slot,
    next_available_day_time_slot_time: availability.next_available_day_time_slot_time,
    variantGroups,
    categoryId,
  };
};

const isHidden = ({ orderingModeData }: MenuItemEntry) => Boolean(orderingModeData.hidden);
const isAvailable = (entry: MenuItemEntry) => Boolean(entry.current_availability && entry.orderingModeData.stock);

const dishesOf = (menu: MenuInMode, { category_item_links }: MenuCategory, categoryId?: ServerId) =>
  readEach(category_item_links, 'filterCategoryList:item', ({ item_id }) => {
    const item = menu.index.itemOf(item_id);
    return item && entryOf(menu, item, categoryId);
  });

const sectionOf = (menu: MenuInMode, section: MenuSubCategory): SubCategoryListEntry | undefined => {
  if (!modeDataOf(section.ordering_modes, menu.tab)) return undefined;
  const dishes = dishesOf(menu, section).filter((dish) => !isHidden(dish));
  if (dishes.length === 0) return undefined;
  return {
    category_id: section.id,
    translation: translationOf(section.category_translations),
    categoryItemsWithAvailabilityTimeSlots: dishes,
    ...section,
    isInActiveSubCategory: !dishes.some(isAvailable),
  };
};

const dishCountOf = (dishes: MenuItemEntry[], sections: SubCategoryListEntry[]) =>
  sections.reduce((count, section) => count + section.categoryItemsWithAvailabilityTimeSlots.length, dishes.length);

const categoryOf = (menu: MenuInMode, category: MenuCategory): CategoryListEntry | undefined => {
  const orderingModeData = modeDataOf(category.ordering_modes, menu.tab);
  if (!orderingModeData) return undefined;
  const dishes = dishesOf(menu, category, category.id);
  const sections = readEach(menu.index.subCategoriesOf(category.id), 'filterCategoryList:subCategory', (section) =>
    sectionOf(menu, section),
  );
  const options = dishCountOf(dishes, sections);
  if (options === 0) return undefined;

  const hasOnlyClosedSections = sections.length > 0 && sections.every((section) => section.isInActiveSubCategory);
  // True even if the ordering mode has none of the linked dishes.
  const hasDishLinks = Boolean(category.category_item_links?.length);
  const isInActive = hasOnlyClosedSections || (hasDishLinks && !dishes.some(isAvailable));
  return {
    ...category,
    orderingModeData,
    category_id: category.id,
    categoryItemsWithAvailabilityTimeSlots: dishes,
    subCategoryItemsWithAvailabilityTimeSlots: sections,
    options,
    translation: translationOf(category.category_translations),
    image_url: menu.index.imageOf(category.category_image_id)?.image_url ?? null,
    ...(isInActive && { isInActive }),
  };
};

/** False if the category or everything in it is hidden. */
export const isCategoryShown = ({ hidden_for_restaurant, options }: CategoryListEntry) =>
  !hidden_for_restaurant && options > 0;

export const isSectionShown = ({ hidden_at_outlet_level, hidden_at_restaurant_level }: MenuSubCategory) =>
  !hidden_at_outlet_level && !hidden_at_restaurant_level;

/** Removes hidden dishes from a category. Its count (`options`) leaves out hidden sections as well. */
const visiblePartOf = (category: CategoryListEntry): CategoryListEntry => {
  const dishes = category.categoryItemsWithAvailabilityTimeSlots;
  const visible = dishes.filter((dish) => !isHidden(dish));
  const options = dishCountOf(visible, category.subCategoryItemsWithAvailabilityTimeSlots.filter(isSectionShown));
  return { ...category, categoryItemsWithAvailabilityTimeSlots: visible, options };
};

/**
 * The categories with dishes in an ordering mode. Those whose own dishes or sections are all unavailable come last.
 * Guests see `categoryList`. `menuCategoryList` also has the hidden ones, so that they can be opened by id.
 */
export const categoryLists = (menu: MenuInMode, isBestSellingFirst: boolean) => {
  const categories = readEach(menu.categories, 'filterCategoryList:exception', (category) =>
    categoryOf(menu, category),
  );
  const rankOf = ({ id, isInActive }: CategoryListEntry) => {
    if (isBestSellingFirst && id === BEST_SELLING_CATEGORY) return 0;
    return isInActive ? 2 : 1;
  };
  const menuCategoryList = sortBy(categories, [rankOf]);
  const categoryList = menuCategoryList
    .filter(({ hidden_for_outlet, orderingModeData }) => !hidden_for_outlet && !orderingModeData?.hidden)
    .map(visiblePartOf);
  return { menuCategoryList, categoryList };
};
