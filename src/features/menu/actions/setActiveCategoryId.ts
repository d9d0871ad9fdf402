import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDoNotShowMenuLoadingLoader } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { type CategoryItemsOptions, filterCategoryItems, noDetail } from './filterCategoryItems';

const startOpening = newestRun();

/** The lists come first: they may date from an hour in which other dishes were served. */
export const filterCategoryDetail =
  ({ categoryId, searchInMenu }: CategoryItemsOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startOpening();
    try {
      dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_START'));
      await dispatch(filterCategoriesAndUpSellingItems());
      // The guest has opened another one meanwhile.
      if (isNewest()) void dispatch(filterCategoryItems({ categoryId, searchInMenu }));
    } catch (error) {
      report('filterCategoryDetail:exception', error);
      dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', noDetail));
    }
  };

let isFromWholeMenu = false;

/**
 * How the open category was found. What opens hidden ones (banners, links, pairs) must not lose them when the menu or the
 * ordering mode changes: whoever builds the category anew looks where it was found.
 */
export const isOpenedFromWholeMenu = () => isFromWholeMenu;

/**
 * Opens a category. Its dishes follow: whoever waits for this goes on to the screen, which shows that they are loading.
 * With anything as second argument the whole menu is looked through, hidden categories too.
 */
export const setActiveCategoryId =
  (categoryId: ServerId | null, searchInMenu?: unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    isFromWholeMenu = Boolean(searchInMenu);
    if (categoryId) {
      void dispatch(filterCategoryDetail({ categoryId, searchInMenu }));
      dispatch(setDoNotShowMenuLoadingLoader(true));
    }
    dispatch(actionDispatcher('SET_ACTIVE_CATEGORY_ID', categoryId));
  };
