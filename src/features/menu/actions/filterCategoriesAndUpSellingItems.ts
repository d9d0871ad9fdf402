import { orderedRuns } from '@/api/orderedRuns';
import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { MenuView } from '../rules/buildMenuView';
import { type CategoryListOptions, currentMenuView } from '../selectors/currentMenuView';
import { filterCategoryList } from './filterCategoryList';
import { refreshHomeItems } from './homeItems';
import { waitForPaint } from './waitForPaint';

/** A later call may finish first, because calls only wait if the menu view has to be built. */
const startRun = orderedRuns();

/** The menu view from which the lists in the store were built. */
let viewInStore: MenuView | undefined;

/**
 * False if the menu has changed since the lists were built, for example because dishes have become available. True if
 * there is nothing to compare.
 */
export const areMenuListsCurrent = (state: RootState) =>
  !viewInStore || !selectMenu(state) || viewInStore === currentMenuView(state);

/** Rebuilds the category list and the dishes on home and, if the cart is open, the dishes that it suggests. */
export const rebuildMenuLists =
  (options?: CategoryListOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletCategories = await dispatch(filterCategoryList(options));
    // Without categories, the menu may be damaged, and `currentMenuView` would throw an error.
    viewInStore = outletCategories.length > 0 ? currentMenuView(getState(), options) : undefined;
    const filteredData = viewInStore?.categoryList;
    dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { outletCategories, filteredData }));
    dispatch(refreshHomeItems(viewInStore));
    if (isOnCartRoute()) void dispatch(filterUpSellingItems());
  };

/** Like `rebuildMenuLists`, but shows the loading state first. */
export const filterCategoriesAndUpSellingItems =
  (options?: CategoryListOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { claim } = startRun();
    dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    await waitForPaint(getState(), options);
    if (claim()) await dispatch(rebuildMenuLists(options));
  };
