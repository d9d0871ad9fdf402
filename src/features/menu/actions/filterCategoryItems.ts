import { report } from '@/api/report';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetailView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { logContentViewedEvent } from '@/engage/actions/analyticsEvents';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguageId } from '@/store/slices/applicationState';
import type { CategoriesPayloads } from '@/store/slices/categoriesState';
import type { AppThunk } from '@/store/thunk';
import { type AnyCategory, withSections } from '../rules/categoryDishes';
import { idKey } from '../rules/menuIndex';
import { currentMenuView } from '../selectors/currentMenuView';
import { onCategoryItemsFilteringError, setNavigationState } from './categoryScreen';
import { forgetPair } from './forgetPair';

type Detail = CategoriesPayloads['FETCH_CATEGORY_DETAIL_COMPLETE'];

export const noDetail = { categoryDetails: null, categoryItems: [], subCategoryItems: [] } satisfies Detail;

const hasId = ({ category_id }: AnyCategory, id: ServerId) => idKey(category_id) === idKey(id);

const findCategoryOrSection = (categories: CategoryListEntry[], id: ServerId) =>
  withSections(categories).find((category) => hasId(category, id));

const showDetail =
  (detail: Detail): AppThunk =>
  (dispatch, getState) => {
    const { currencyCode, eventLanguageId } = getState().applicationState;
    dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', detail));
    void logContentViewedEvent({ ...detail, currencyCode, eventLanguageId });
  };

const removeFromLists =
  (id: ServerId): AppThunk =>
  (dispatch, getState) => {
    const { menuCategoryList, categoryList } = getState().categoriesState;
    const withoutCategory = (categories: CategoryListEntry[]) => categories.filter((category) => !hasId(category, id));
    dispatch(
      actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', {
        outletCategories: withoutCategory(menuCategoryList),
        filteredData: withoutCategory(categoryList),
      }),
    );
  };

const handleUnknownCategory =
  ({ categoryId, resetNavigationStateOnError }: CategoryItemsOptions): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', noDetail));
    onCategoryItemsFilteringError({
      categoryName: label('cat_filter_error', 'cat_filter_error'),
      resetNavigationStateOnError,
    });
    dispatch(forgetPair());
    const error = new Error(`did not find categoryId in menu: ${categoryId}`);
    report('filterCategoryDetail:filterCategoryItems', error, { activeCategoryId: categoryId });
  };

/** For a category that the current ordering mode doesn't have. */
const titleOnly = ({ translation, category_id, theme, display_sequence }: AnyCategory): Detail => ({
  ...noDetail,
  categoryDetails: { translation, category_id, theme, display_sequence },
});

const isEmpty = ({ categoryItems, subCategoryItems }: CategoryDetailView) =>
  categoryItems.length === 0 && subCategoryItems.length === 0;

export interface CategoryItemsOptions {
  categoryId: ServerId;
  /** Any truthy value searches the whole menu, including hidden categories. */
  searchInMenu?: unknown;
  /** Remembers the stack if the category is unavailable, so that its screen can reopen once the category is back. */
  resetNavigationStateOnError?: boolean;
}

/**
 * Loads a category and its dishes for the category screen. If the category has no dishes, removes it from the lists and
 * closes the screen.
 */
export const filterCategoryItems =
  (options: CategoryItemsOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { categoryId, searchInMenu, resetNavigationStateOnError } = options;
    const { menuCategoryList, categoryList } = getState().categoriesState;
    dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_START'));
    try {
      const category = findCategoryOrSection(searchInMenu ? menuCategoryList : categoryList, categoryId);
      if (!category) return dispatch(handleUnknownCategory(options));

      const detail = currentMenuView(getState())?.detailOf(category);
      dispatch(showDetail(detail?.categoryDetails ? detail : titleOnly(category)));
      if (detail && !isEmpty(detail)) {
        // Reopens the category's screen if an earlier change of the ordering mode has closed it.
        if (resetNavigationStateOnError) setNavigationState();
        return;
      }
      dispatch(removeFromLists(category.category_id));
      const categoryName = category.translation[selectLanguageId(getState())]?.title ?? '';
      onCategoryItemsFilteringError({ categoryName, resetNavigationStateOnError });
    } catch (error) {
      report('filterCategoryDetail:filterCategoryItems:exception', error);
      dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', noDetail));
    }
  };
