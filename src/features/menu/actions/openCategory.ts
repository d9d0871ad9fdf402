import type { ServerId } from '@/constants/records/values';
import { setScrollToCategoryItemId } from '@/store/setters/categories';
import type { AppThunk } from '@/store/thunk';
import { setActiveCategoryId } from './setActiveCategoryId';

/** Shows a category from its top. A dish that the guest was led to before, but that wasn't there, is forgotten. */
export const openCategory =
  (categoryId: ServerId, searchInMenu?: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setScrollToCategoryItemId(null));
    await dispatch(setActiveCategoryId(categoryId, searchInMenu));
  };
