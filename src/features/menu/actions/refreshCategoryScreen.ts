import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import type { AppThunk } from '@/store/thunk';
import { filterCategoryItems } from './filterCategoryItems';
import { isCategoryScreenOpen } from './lostCategory';
import { isOpenedFromWholeMenu } from './setActiveCategoryId';

/** Builds the dishes of the category screen anew, which may wait below the cart. */
export const refreshCategoryScreen = (): AppThunk => (dispatch, getState) => {
  const categoryId = selectActiveCategoryId(getState());
  if (!categoryId || !isCategoryScreenOpen()) return;
  void dispatch(filterCategoryItems({ categoryId, searchInMenu: isOpenedFromWholeMenu() }));
};

/** A move to another outlet takes the dishes off the category screen: it gets those that are sold here. */
export const refreshEmptiedCategoryScreen = (): AppThunk => (dispatch, getState) => {
  if (getState().categoriesState.categoryDetails === null) dispatch(refreshCategoryScreen());
};
