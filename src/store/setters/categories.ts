import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';

/** The list of dishes scrolls to this one when it opens, then forgets it. */
export const setScrollToCategoryItemId = (itemId: ServerId | null) =>
  actionDispatcher('SET_SCROLL_TO_CATEGORY_ITEM_ID', itemId);
