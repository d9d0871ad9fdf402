import { fetchMenu } from '@/features/menu/actions/fetchMenu';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { refreshCategoryScreen } from '@/features/menu/actions/refreshCategoryScreen';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Call this if the server's cart shows that the menu on the phone is out of date. */
export const reloadOutdatedMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId || !(await dispatch(fetchMenu({ outletId })))) return;
  await dispatch(filterCategoriesAndUpSellingItems());
  dispatch(refreshCategoryScreen());
};
