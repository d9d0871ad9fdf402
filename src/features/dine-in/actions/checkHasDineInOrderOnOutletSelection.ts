import { DINE_IN_MODE, FINE_DINE, SELF_SERVE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { OrderingModeKey, Outlet, RestaurantOrderingMode } from '@/constants/records/outlet';
import { isSameId } from '@/constants/serverValues';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import {
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedModeKey,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { checkForFineDineOrders } from './checkForFineDineOrders';
import { refreshTable } from './refreshTable';
import { resetDineInTableState } from './resetDineInTableState';
import { showDineInMenu } from './showDineInMenu';

/** What the guest waits for at a table or the counter of an outlet. A table with a bill is found by its session. */
const findDineInOrder =
  ({ outlet_id: outletId, ordering_modes: modes = [] }: Outlet): AppThunk<Promise<OrderRecord | undefined>> =>
  async (dispatch, getState) => {
    const isMeant = (tab?: OrderingModeKey, kind?: RestaurantOrderingMode) =>
      tab === DINE_IN_MODE && kind !== FINE_DINE;
    if (!modes.some(({ tab, restaurant_ordering_mode: kind }) => isMeant(tab, kind))) return undefined;
    await dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    return selectActiveOrders(getState()).find(
      ({ outlet_id, ordering_mode: mode }) => isSameId(outlet_id, outletId) && isMeant(mode?.tab, mode?.type),
    );
  };

/** Who has just scanned a table here need not log in before they order. Only a table of another outlet is left behind. */
const checkStranger = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const outletId = selectOutletId(getState());
  if (!table || !isSameId(table.outlet_id ?? outletId, outletId)) await dispatch(resetDineInTableState());
};

/** A guest whose food is on its way to a table of this outlet goes on there. */
export const checkHasDineInOrderOnOutletSelection = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState());
  const mode = selectSelectedModeKey(getState());
  const dineIn = selectOrderingModeTabs(getState())[DINE_IN_MODE];
  if (!selectIsLoggedIn(getState())) return dispatch(checkStranger());
  if (!outlet || !dineIn) return;

  const order = await dispatch(findDineInOrder(outlet));
  // The guest may have gone elsewhere meanwhile, where this is asked anew.
  if (selectOutletId(getState()) !== outlet.outlet_id) return;
  if (!order) return void dispatch(checkForFineDineOrders());
  if (dineIn.restaurantOrderingMode !== SELF_SERVE && order.table_code)
    await dispatch(refreshTable({ qrData: order.table_code }));
  await dispatch(showDineInMenu(mode));
};
