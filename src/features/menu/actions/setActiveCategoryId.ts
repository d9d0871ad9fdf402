import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDoNotShowMenuLoadingLoader } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { type CategoryItemsOptions, filterCategoryItems, noDetail } from './filterCategoryItems';

const startOpening = newestRun();

/** Rebuilds the lists before loading the category, because other dishes may be available by now. */
export const filterCategoryDetail =
  ({ categoryId, searchInMenu }: CategoryItemsOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startOpening();
    try {
      dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_START'));
      await dispatch(filterCategoriesAndUpSellingItems());
      // Skip this if the guest has opened another category in the meantime.
      if (isNewest()) void dispatch(filterCategoryItems({ categoryId, searchInMenu }));
    } catch (error) {
      report('filterCategoryDetail:exception', error);
      dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', noDetail));
    }
  };

let isFromWholeMenu = false;

/**
 * True if the open category was looked up in the whole menu, as it is for banners, links and pairs, which can open
 * hidden categories. Pass this as `searchInMenu` when you rebuild the category, or its screen may be closed.
 */
export const isOpenedFromWholeMenu = () => isFromWholeMenu;

/**
 * Opens a category. Resolves before its dishes are loaded, so callers can already open the category screen, which shows
 * a skeleton. With `searchInMenu`, hidden categories can be opened as well.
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
