import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { logPurchaseEvent } from '@/engage/analyticsEvents';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { updateCurrentUsersDineInOrders } from './updateCurrentUsersDineInOrders';

/** The staff may have closed the last bill meanwhile, and the order be the first of the next one: the table tells. */
export const forgetSession = (): AppThunk => (dispatch, getState) => {
  const table = selectTableDetail(getState());
  if (table?.current_session)
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...table, current_session: null }));
};

/** What else has to know of a new order: the purchase count, and the table at which it was placed. */
export const tellOfOrder =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { currencyCode, eventLanguageId } = getState().applicationState;
    void logPurchaseEvent({ ...order, currencyCode, eventLanguageId });
    if (isTableService(order.ordering_mode?.type)) {
      dispatch(forgetSession());
      dispatch(updateCurrentUsersDineInOrders({ orderId: order.order_id }));
    }
    if (order.ordering_mode?.tab === DINE_IN_MODE) void dispatch(fetchTableDetail());
  };
