import { getDeliveryOptionsTabsAsObject } from '@/features/outlets/rules/getDeliveryOptionsTabsAsObject';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDineInTableNumber, setUsersSessionDetail } from '@/store/setters/dineIn';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/**
 * Clears the guest's table and its orders, and restores the outlet's own dine-in mode. Callers may pass their name,
 * which isn't used.
 */
export const resetDineInTableState =
  (_?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const table = selectTableDetail(getState());
    const outlet = selectSelectedOutlet(getState());
    const rememberedTable = outlet && getState().applicationState.outletWiseTables?.[outlet.outlet_id];

    if (table && outlet) {
      const tabs = getDeliveryOptionsTabsAsObject({ outlet, label });
      dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', tabs));
    }
    dispatch(actionDispatcher('RESET_TABLE_DETAIL', null));
    dispatch(setDineInTableNumber(''));
    dispatch(clearDineInOrders());
    dispatch(setUsersSessionDetail({ data: null }));
    const isRememberedTableFree = table && !table.current_session && rememberedTable?.code === table.code;
    if (!selectIsLoggedIn(getState()) || isRememberedTableFree) {
      dispatch(actionDispatcher('SET_OUTLET_WISE_TABLES', null));
    }
  };
