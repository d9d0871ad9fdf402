import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { areMenuListsCurrent, rebuildMenuLists } from './filterCategoriesAndUpSellingItems';
import { refreshCategoryScreen } from './refreshCategoryScreen';

/**
 * Call this every minute, and when the outlet may have new hours, because dishes may have become available or
 * unavailable. Only rebuilds the menu if they have. Shows no skeleton, because that would make the page jump.
 */
export const refreshMenuForHours = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // The tab for paying bills has no dishes.
  if (selectSelectedOrderingMode(getState())?.isStatic || areMenuListsCurrent(getState())) return;
  await dispatch(rebuildMenuLists());
  dispatch(refreshCategoryScreen());
};
