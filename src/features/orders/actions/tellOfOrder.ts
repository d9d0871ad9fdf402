import { DINE_IN_MODE, FINE_DINE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { logPurchaseEvent } from '@/engage/analyticsEvents';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { updateCurrentUsersDineInOrders } from './updateCurrentUsersDineInOrders';

/** What else has to know of a new order: the purchase count, and the table at which it was placed. */
export const tellOfOrder =
  (order: OrderRecord, pressed: RootState): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { currencyCode, eventLanguageId } = pressed.applicationState;
    void logPurchaseEvent({ ...order, currencyCode, eventLanguageId });
    if (selectSelectedOrderingMode(pressed)?.restaurantOrderingMode === FINE_DINE)
      await dispatch(updateCurrentUsersDineInOrders({ orderId: order.order_id }));
    if (order.ordering_mode?.tab === DINE_IN_MODE) void dispatch(fetchTableDetail());
  };
