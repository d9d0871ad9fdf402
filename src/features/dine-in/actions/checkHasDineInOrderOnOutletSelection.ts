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
import { loadTable } from './loadTable';
import { resetDineInTableState } from './resetDineInTableState';
import { showDineInMenu } from './showDineInMenu';

const isCasualDineIn = (tab?: OrderingModeKey, restaurantOrderingMode?: RestaurantOrderingMode) =>
  tab === DINE_IN_MODE && restaurantOrderingMode !== FINE_DINE;

/** Finds the guest's open dine-in order at an outlet. Skips fine dining, which `checkForFineDineOrders` handles. */
const findDineInOrder =
  ({ outlet_id: outletId, ordering_modes: modes = [] }: Outlet): AppThunk<Promise<OrderRecord | undefined>> =>
  async (dispatch, getState) => {
    const hasCasualDineIn = modes.some((mode) => isCasualDineIn(mode.tab, mode.restaurant_ordering_mode));
    if (!hasCasualDineIn) return undefined;
    await dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    return selectActiveOrders(getState()).find(
      ({ outlet_id, ordering_mode: mode }) => isSameId(outlet_id, outletId) && isCasualDineIn(mode?.tab, mode?.type),
    );
  };

/** Guests can scan a table before they log in, so keep it unless it belongs to another outlet. */
const dropTableOfOtherOutlet = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  // If a link was tapped during launch, the outlet of its table may still be loading.
  if (table?.isDeeplinkTable) return;
  const outletId = selectOutletId(getState());
  if (!table || !isSameId(table.outlet_id ?? outletId, outletId)) await dispatch(resetDineInTableState());
};

/**
 * Does more than check: returns guests to the dine-in menu and their table if they have an open order or bill at the
 * selected outlet.
 */
export const checkHasDineInOrderOnOutletSelection = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectIsLoggedIn(getState())) return dispatch(dropTableOfOtherOutlet());
  const outlet = selectSelectedOutlet(getState());
  const dineIn = selectOrderingModeTabs(getState())[DINE_IN_MODE];
  if (!outlet || !dineIn) return;

  // If the guest selects another ordering mode while the order is loading, don't switch them to dine-in.
  const modeBefore = selectSelectedModeKey(getState());
  const order = await dispatch(findDineInOrder(outlet));
  // Ignore the order if the guest has selected another outlet since.
  if (selectOutletId(getState()) !== outlet.outlet_id) return;
  if (!order) return void dispatch(checkForFineDineOrders());
  if (dineIn.restaurantOrderingMode !== SELF_SERVE && order.table_code)
    await dispatch(loadTable({ qrData: order.table_code }));
  await dispatch(showDineInMenu(modeBefore));
};
