import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import type { AppThunk } from '@/store/thunk';
import { filterCategoryItems } from './filterCategoryItems';
import { isCategoryScreenOpen } from './lostCategory';
import { isOpenedFromWholeMenu } from './setActiveCategoryId';

/**
 * A move to another outlet takes the dishes off the category screen, which may wait below the cart: it gets those that
 * are sold here.
 */
export const refillCategoryScreen = (): AppThunk => (dispatch, getState) => {
  const categoryId = selectActiveCategoryId(getState());
  const isEmptied = getState().categoriesState.categoryDetails === null;
  if (!categoryId || !isEmptied || !isCategoryScreenOpen()) return;
  void dispatch(filterCategoryItems({ categoryId, searchInMenu: isOpenedFromWholeMenu() }));
};
