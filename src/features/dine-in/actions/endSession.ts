import { DINE_IN_MODE } from '@/constants/appConstants';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectSelectedModeKey, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { hasOrderedIn, noOrders } from '../rules/ownOrders';
import { resetDineInTableState } from './resetDineInTableState';

/**
 * The guest stays at the outlet without a table. First its own kind of dine-in is back, then banners and dishes follow:
 * where there is a counter, too, they order there.
 */
export const leaveTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(resetDineInTableState());
  if (selectSelectedModeKey(getState()) !== DINE_IN_MODE) return;
  dispatch(filterOrderingModeWiseBanners());
  void dispatch(filterCategoriesAndUpSellingItems());
};

/**
 * The staff has settled the guest's table. Only who has ordered in a session is bound by its end: whoever has sat down
 * while the last party's bill was open stays for the next one. Resolves to whether the guest does.
 */
export const endSession = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const { usersDineInOrders } = getState().applicationState;
  if (!table || hasOrderedIn(usersDineInOrders, table.current_session?.id)) {
    await dispatch(leaveTable());
    // One that was never known by its id would else count for the next table.
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', noOrders));
    return false;
  }
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...table, current_session: null }));
  dispatch(clearDineInOrders());
  dispatch(setUsersSessionDetail({ data: null }));
  return true;
};
