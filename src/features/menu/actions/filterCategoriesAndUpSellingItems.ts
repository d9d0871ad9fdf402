import { orderedRuns } from '@/api/orderedRuns';
import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { MenuView } from '../rules/menuViewFor';
import { type CategoryListOptions, currentMenuView } from '../selectors/currentMenuView';
import { filterCategoryList } from './filterCategoryList';
import { refreshHomeItems } from './homeItems';
import { waitForPaint } from './waitForPaint';

/** A run that finds its menu ready ends before one that began earlier. */
const startRun = orderedRuns();

/** What the lists in the store were made from. */
let listed: MenuView | undefined;

/** Whether all dishes are served now that were when the lists were made, and no others. Without a menu nobody knows. */
export const areListsOfNow = (state: RootState) => !listed || !selectMenu(state) || listed === currentMenuView(state);

/** Builds the lists of categories and of home's dishes anew, and on the cart screen what it suggests. */
export const listDishes =
  (options?: CategoryListOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletCategories = await dispatch(filterCategoryList(options));
    listed = outletCategories.length > 0 ? currentMenuView(getState(), options) : undefined;
    const filteredData = listed?.categoryList;
    dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { outletCategories, filteredData }));
    dispatch(refreshHomeItems(listed));
    if (isOnCartRoute()) void dispatch(filterUpSellingItems());
  };

/** The same for a guest who waits for it: until then the screens show that it is loading. */
export const filterCategoriesAndUpSellingItems =
  (options?: CategoryListOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { claim } = startRun();
    dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    await waitForPaint(getState(), options);
    if (claim()) await dispatch(listDishes(options));
  };
