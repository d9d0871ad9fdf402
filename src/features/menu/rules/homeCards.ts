import { omit } from 'es-toolkit/object/omit';
import type { MenuItem } from '@/constants/records/menu';
import type { MenuItemView, VariantOptionView } from '@/constants/records/menuViews';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import { canGuestOrder } from './addDecision';
import { byAvailability } from './byAvailability';
import { categoryContext, readDish } from './categoryDishes';
import { entryOf } from './categoryLists';
import { inSequence } from './inSequence';
import type { MenuInMode } from './menuInMode';
import { readEach } from './readEach';
import { hasVariantInStock } from './variantViews';

const withoutPair = (option: VariantOptionView): VariantOptionView =>
  option.secondary_category_id ? { ...option, secondary_category_id: undefined } : option;

/** Removes pair offers, so that adding a dish on home never asks the guest for a second one. */
const homeCard = (item: MenuItem, dish: MenuItemView): MenuItemView => ({
  ...omit(dish, ['category', 'secondary_category_id']),
  display_sequence: item.display_sequence ?? 0,
  categories: item.categories ?? [],
  variants: dish.variants.map((group) => ({ ...group, options: group.options.map(withoutPair) })),
  first_in_stock_variant: dish.first_in_stock_variant && withoutPair(dish.first_in_stock_variant),
  upselling_items: [],
});

/**
 * Builds home's cards for featured or best-selling dishes. Leaves out dishes that are hidden, only for members, or sold
 * out in all variants.
 */
export const homeCards = (menu: MenuInMode, items: MenuItem[], findDish: FindDish) => {
  const cards = readEach(items, 'structureFeaturedItems', (item) => {
    const entry = entryOf(menu, item);
    if (!entry || entry.orderingModeData.hidden) return undefined;
    const category = item.categories?.[0];
    const dish =
      findDish(item.id, category?.category_id) ??
      readDish(menu, entry, categoryContext(menu, category ?? { category_id: '' }));
    return dish && canGuestOrder(dish, false) && hasVariantInStock(dish.variants) ? homeCard(item, dish) : undefined;
  });
  return inSequence(byAvailability(cards));
};
