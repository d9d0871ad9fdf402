import type { MenuItemView } from '@/constants/records/menuViews';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import type { RootState } from '@/store/state';

/**
 * True if the dish's category sells two dishes for the price of one. Uses the dish's own category, even if its card is
 * shown elsewhere. Dishes without a `secondary_category_id` are sold alone.
 */
export const selectIsBogoDish = (
  state: RootState,
  { category, secondary_category_id }: Pick<MenuItemView, 'category' | 'secondary_category_id'>,
) =>
  Boolean(secondary_category_id) && String(topCategoryIdOf(category)) in state.applicationState.bogoWithViewCategoryIds;
