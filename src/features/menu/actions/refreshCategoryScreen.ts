import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import type { AppThunk } from '@/store/thunk';
import { isCategoryScreenOpen } from './categoryScreen';
import { filterCategoryItems } from './filterCategoryItems';
import { isOpenedFromWholeMenu } from './setActiveCategoryId';

/** Rebuilds the dishes of the category screen, even if another screen covers it. */
export const refreshCategoryScreen = (): AppThunk => (dispatch, getState) => {
  const categoryId = selectActiveCategoryId(getState());
  if (!categoryId || !isCategoryScreenOpen()) return;
  void dispatch(filterCategoryItems({ categoryId, searchInMenu: isOpenedFromWholeMenu() }));
};

/** Refills the category screen after a switch to another outlet has emptied it. */
export const refreshEmptiedCategoryScreen = (): AppThunk => (dispatch, getState) => {
  if (getState().categoriesState.categoryDetails === null) dispatch(refreshCategoryScreen());
};
