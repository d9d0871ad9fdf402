import { report } from '@/api/report';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { AppThunk } from '@/store/thunk';
import { type CategoryListOptions, currentMenuView } from '../selectors/currentMenuView';

/** Returns all categories with dishes in an ordering mode, including hidden ones. */
export const filterCategoryList =
  (options?: CategoryListOptions): AppThunk<Promise<CategoryListEntry[]>> =>
  async (_, getState) => {
    try {
      return currentMenuView(getState(), options)?.menuCategoryList ?? [];
    } catch (error) {
      report('filterCategoryList:exception', error);
      return [];
    }
  };
