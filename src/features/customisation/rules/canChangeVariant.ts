import { BOGO_WITH_VIEW_OFFER } from '@/constants/appConstants';
import type { CachedMenu } from '@/constants/records/menu';
import { isSameId } from '@/constants/serverValues';
import { topCategoryOf } from '@/constants/topCategoryOf';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

/**
 * The first dish of a pair keeps its variant, since the offer may couple that one alone. Where the offer couples whole
 * categories ("buy one, get one"), any will do.
 */
export const canChangeVariant = (item: ItemToCustomise, menu: CachedMenu | undefined) => {
  const isFirstOfPair = item.isCartItemUpdate && item.childId && !item.isChildItem;
  if (!isFirstOfPair) return true;
  const category = topCategoryOf(item.category);
  return Boolean(
    menu?.offers?.some(
      ({ offer_type, coupled_categories }) =>
        offer_type === BOGO_WITH_VIEW_OFFER && isSameId(coupled_categories?.[0]?.secondary_category_id, category),
    ),
  );
};
