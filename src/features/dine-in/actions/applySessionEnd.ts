import { DINE_IN_MODE } from '@/constants/appConstants';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectSelectedModeKey, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { hasOrderedIn, noOrderedSessions } from '../rules/orderedSessions';
import { resetDineInTableState } from './resetDineInTableState';

/**
 * Clears the guest's table, but keeps the outlet. Banners and dishes are updated last, because they depend on the
 * outlet's own dine-in mode, which the table had replaced.
 */
export const clearTableAndRefreshMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(resetDineInTableState());
  if (selectSelectedModeKey(getState()) !== DINE_IN_MODE) return;
  dispatch(filterOrderingModeWiseBanners());
  void dispatch(filterCategoriesAndUpSellingItems());
};

/**
 * Call this once the staff has settled the guest's table. Guests who have ordered there lose the table. The others sat
 * down while the last party's bill was still open, so they keep it for the next bill. Resolves to true if they keep it.
 */
export const applySessionEnd = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const { usersDineInOrders } = getState().applicationState;
  if (!table || hasOrderedIn(usersDineInOrders, table.current_session?.id)) {
    await dispatch(clearTableAndRefreshMenu());
    // Otherwise, an order whose session id never loaded would be attributed to the next table.
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', noOrderedSessions));
    return false;
  }
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...table, current_session: null }));
  dispatch(clearDineInOrders());
  dispatch(setUsersSessionDetail({ data: null }));
  return true;
};
