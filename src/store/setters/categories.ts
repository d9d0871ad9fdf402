import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';

/** The category screen scrolls to this dish, highlights it briefly and then resets the id. */
export const setScrollToCategoryItemId = (itemId: ServerId | null) =>
  actionDispatcher('SET_SCROLL_TO_CATEGORY_ITEM_ID', itemId);
