import type { MenuItemView } from '@/constants/records/menuViews';
import { topCategoryOf } from '@/constants/topCategoryOf';
import type { RootState } from '@/store/state';

/**
 * Whether two dishes of its category are bought for the price of one. It is the dish's own category that counts, wherever
 * its card stands; without a link to a second dish it is sold alone.
 */
export const selectIsBogoDish = (
  state: RootState,
  { category, secondary_category_id }: Pick<MenuItemView, 'category' | 'secondary_category_id'>,
) =>
  Boolean(secondary_category_id) && String(topCategoryOf(category)) in state.applicationState.bogoWithViewCategoryIds;
