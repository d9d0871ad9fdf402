import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { DINE_IN_MODE, FINE_DINE, SELF_SERVE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import {
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedModeKey,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { checkForFineDineOrders } from './checkForFineDineOrders';
import { refreshTable } from './refreshTable';
import { resetDineInTableState } from './resetDineInTableState';
import { showDineInMenu } from './showDineInMenu';

/** The first live order of an ordering mode at an outlet. */
const findLiveOrder = async (modeId: number, outletId: number) => {
  const { data } = await appGetRequest<{ order?: OrderRecord[] }>(ApiEndpoints.fetch_user_live_orders, {
    ordering_mode_ids: [modeId],
  });
  return data?.order?.find(({ outlet_id }) => isSameId(outlet_id, outletId));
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

  const modes = (outlet.ordering_modes ?? []).filter(
    ({ tab, restaurant_ordering_mode }) => tab === DINE_IN_MODE && restaurant_ordering_mode !== FINE_DINE,
  );
  for (const { restaurant_ordering_mode_id } of modes) {
    const order = await findLiveOrder(restaurant_ordering_mode_id, outlet.outlet_id);
    // The guest may have gone elsewhere meanwhile, where this is asked anew.
    if (selectSelectedOutlet(getState())?.outlet_id !== outlet.outlet_id) return;
    if (!order) continue;
    if (dineIn.restaurantOrderingMode !== SELF_SERVE && order.table_code) {
      await dispatch(refreshTable({ qrData: order.table_code }));
    }
    await dispatch(showDineInMenu(mode));
    void dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    return;
  }
  void dispatch(checkForFineDineOrders());
};
