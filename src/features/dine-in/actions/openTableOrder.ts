import type { OrderRecord } from '@/constants/records/order';
import { fetchPastOrderDetail } from '@/features/orders/actions/fetchPastOrderDetail';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import { thenShow } from '@/features/orders/actions/openOrder';
import { isOrderFinished } from '@/features/orders/rules/orderStatus';
import { setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';

/** Opens an order of the table. The screen of a live one goes on asking for it, so a lost request is no hindrance. */
export const openTableOrder =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { order_id: orderId } = order;
    dispatch(setActiveOrderId(orderId));
    if (isOrderFinished(order))
      return thenShow(dispatch(fetchPastOrderDetail(orderId)), { isGoBack: true, isPastOrderDetail: true });
    return thenShow(
      dispatch(fetchPlacedOrderById(orderId)).catch(() => {}),
      { isGoBack: true },
    );
  };
