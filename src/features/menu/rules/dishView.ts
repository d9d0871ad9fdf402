import { readNumber, roundToCents } from '@/constants/readNumber';
import type { ItemCategory, MenuItemEntry, VariantGroupView } from '@/constants/records/menu';
import type { BadgeView, MenuItemView, VariantOptionView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { getFirstInStockVariant } from '@/features/customisation/rules/getFirstInStockVariant';
import { filterAddonsGroups, isRequiredButSoldOut } from './addonViews';
import type { MenuInMode } from './menuInMode';
import { calculateDiscountedPrice, getSecondaryCategoryId } from './menuOffers';
import { translationOf } from './translationOf';
import { allergensOf, type DishOffers, hasVariantInStock, structureVariants, unitTextsOf } from './variantViews';

/** The category of a dish, with the offers that the dish gets there. */
export interface CategoryContext extends DishOffers {
  category: ItemCategory;
}

const noVariants: VariantGroupView<VariantOptionView>[] = [];
const noBadges: BadgeView[] = [];
/** `categoryDishes` adds the companions. */
const noCompanions: MenuItemView[] = [];

const secondaryCategoryIdOf = ({ pairs, category }: CategoryContext, id: ServerId) =>
  getSecondaryCategoryId({
    linkedCoupledOfferData: [...pairs.ofItems, ...pairs.ofCategories],
    moduleIdToCompare: [id, topCategoryIdOf(category)],
  });

/** A dish as the screens show it. If it has variants, the price is that of the first one in stock. */
export const dishView = (menu: MenuInMode, entry: MenuItemEntry, context: CategoryContext): MenuItemView => {
  const groups = entry.variantGroups;
  const variants = groups.length > 0 ? structureVariants(menu, groups, context) : noVariants;
  const { firstInStockVariant: first } = getFirstInStockVariant(variants);
  const data = first?.orderingModeData ?? entry.orderingModeData;
  const addonGroups = filterAddonsGroups(menu, entry.addon_groups);
  return {
    id: entry.id,
    display_sequence: entry.display_sequence,
    hidden: entry.orderingModeData.hidden,
    price: roundToCents(readNumber(data.price)),
    discounted_price: roundToCents(calculateDiscountedPrice({ discountValue: context.discount, price: data.price })),
    compare_price: roundToCents(readNumber(data.compare_price)),
    membership_price: data.membership_price,
    show_agmark: entry.show_agmark,
    food_type: entry.food_type,
    gst_slab: data.gst_slab,
    in_stock: Boolean(data.stock) && hasVariantInStock(variants) && !addonGroups.some(isRequiredButSoldOut),
    currently_available: entry.current_availability,
    next_available_time_slot_today: entry.next_available_time_slot_today,
    next_available_time_slot_today_time: entry.next_available_time_slot_today_time,
    next_available_time_slot_tomorrow: entry.next_available_time_slot_tomorrow,
    next_available_time_slot_tomorrow_time: entry.next_available_time_slot_tomorrow_time,
    next_available_day_time_slot: entry.next_available_day_time_slot,
    next_available_day_time_slot_time: entry.next_available_day_time_slot_time,
    image_url: menu.index.imageOf(entry.image_id)?.image_url ?? null,
    translation: translationOf(entry.item_translations),
    category: context.category,
    addon_groups: addonGroups,
    variants,
    badges: entry.badge_links?.length
      ? entry.badge_links.flatMap(({ badge_id }) => menu.index.badgeOf(badge_id) ?? [])
      : noBadges,
    secondary_category_id: secondaryCategoryIdOf(context, entry.id),
    orderingModeData: data,
    ordering_modes: entry.item_ordering_mode_details,
    quantity: data.quantity,
    serves: data.serves,
    serves_unit: data.serves_unit,
    calories: data.calories,
    quantity_unit_translations: unitTextsOf(menu, data),
    allergens: allergensOf(menu, data),
    upselling_items: noCompanions,
    upselling_item: entry.upselling_item,
    first_in_stock_variant: first,
    is_exclusive: entry.is_exclusive,
  };
};
