import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { type CategoryListOptions, currentMenuView, drawLoading } from './currentMenuView';
import { filterCategoryList } from './filterCategoryList';
import { refreshHomeItems } from './homeItems';

const isOnCartScreen = () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'cart-detail';

/** Runs can overlap, and one that found its menu ready ends before one that began earlier. */
const runs = { begun: 0, written: 0 };

/** Builds the lists of categories and of home's dishes anew, and on the cart screen what it suggests. */
export const filterCategoriesAndUpSellingItems =
  (options?: CategoryListOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const run = ++runs.begun;
    dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    await drawLoading(getState(), options);
    if (run > runs.written) {
      runs.written = run;
      const outletCategories = await dispatch(filterCategoryList(options));
      const view = outletCategories.length > 0 ? currentMenuView(getState(), options) : undefined;
      const filteredData = view?.categoryList;
      dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { outletCategories, filteredData }));
      dispatch(refreshHomeItems(view));
    }
    if (isOnCartScreen()) void dispatch(filterUpSellingItems());
  };
