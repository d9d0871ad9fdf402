import type { ServerId } from '@/constants/records/values';
import { setScrollToCategoryItemId } from '@/store/setters/categories';
import type { AppThunk } from '@/store/thunk';
import { setActiveCategoryId } from './setActiveCategoryId';

/** Opens a category at its top, even if an earlier request to scroll to a dish is still pending. */
export const openCategory =
  (categoryId: ServerId, searchInMenu?: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setScrollToCategoryItemId(null));
    await dispatch(setActiveCategoryId(categoryId, searchInMenu));
  };
