import { BOGO_WITH_VIEW_OFFER } from '@/constants/appConstants';
import type { CachedMenu } from '@/constants/records/menu';
import { isSameId } from '@/constants/serverValues';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

/**
 * Guests can't change the variant of a pair's first dish, because the offer may only apply to the current one. Offers
 * for two dishes of the same category ("buy one, get one") apply to all variants.
 */
export const canChangeVariant = (item: ItemToCustomise, menu: CachedMenu | undefined) => {
  const isFirstOfPair = item.isCartItemUpdate && item.childId && !item.isChildItem;
  if (!isFirstOfPair) return true;
  const category = topCategoryIdOf(item.category);
  return Boolean(
    menu?.offers?.some(
      ({ offer_type, coupled_categories }) =>
        offer_type === BOGO_WITH_VIEW_OFFER && isSameId(coupled_categories?.[0]?.secondary_category_id, category),
    ),
  );
};
