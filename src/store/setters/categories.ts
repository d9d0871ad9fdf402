import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import { ActionTypes } from '../actionTypes';

/** The list of dishes scrolls to this one when it opens, then forgets it. */
export const setScrollToCategoryItemId = (itemId: ServerId | null) =>
  actionDispatcher(ActionTypes.SET_SCROLL_TO_CATEGORY_ITEM_ID, itemId);
