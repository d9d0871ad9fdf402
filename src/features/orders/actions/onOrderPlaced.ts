import { DINE_IN_MODE, SELF_SERVE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { logPurchaseEvent } from '@/engage/actions/analyticsEvents';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setHasSelfServiceOrders } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { updateCurrentUsersDineInOrders } from './updateCurrentUsersDineInOrders';

/**
 * Clears the phone's copy of the table's session. Staff may have closed the session since it was loaded, so a new order
 * may belong to the next one.
 */
export const clearStoredTableSession = (): AppThunk => (dispatch, getState) => {
  const table = selectTableDetail(getState());
  if (table?.current_session)
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...table, current_session: null }));
};

/**
 * Logs the purchase. After a self-serve order, stores its outlet. After an order at a table, remembers that the guest
 * has ordered there, and reloads the table.
 */
export const onOrderPlaced =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { currencyCode, eventLanguageId } = getState().applicationState;
    void logPurchaseEvent({ ...order, currencyCode, eventLanguageId });
    const isSelfServe = order.ordering_mode?.type === SELF_SERVE;
    dispatch(setHasSelfServiceOrders(isSelfServe ? { isHasOredrs: true, outletId: order.outlet_id } : null));
    if (isTableService(order.ordering_mode?.type)) {
      dispatch(clearStoredTableSession());
      dispatch(updateCurrentUsersDineInOrders({ orderId: order.order_id }));
    }
    if (order.ordering_mode?.tab === DINE_IN_MODE) void dispatch(fetchTableDetail());
  };
