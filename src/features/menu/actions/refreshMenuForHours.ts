import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { areListsOfNow, listDishes } from './filterCategoriesAndUpSellingItems';
import { refreshCategoryScreen } from './refreshCategoryScreen';

/**
 * To be called at each full minute, and when the outlet may have new hours: dishes begin and end to be served while their
 * cards are on the screen. Mostly nothing changes, and nothing is built. Nobody waits for it: a sketch in the place of the
 * dishes would move the page.
 */
export const refreshMenuForHours = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Where bills are paid there are no dishes.
  if (selectSelectedOrderingMode(getState())?.isStatic || areListsOfNow(getState())) return;
  await dispatch(listDishes());
  dispatch(refreshCategoryScreen());
};
