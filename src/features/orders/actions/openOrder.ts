import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { navigationRef } from '@/shell/navigationRef';
import type { RouteParams } from '@/shell/routes';
import { setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished, isOrderRefundInitiated } from '../rules/orderStatus';
import { fetchPastOrderDetail } from './fetchPastOrderDetail';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';

/** What the guest has pressed last. */
let opening: Promise<unknown> | undefined;

/** Opens the order's screen once it is loaded, unless the guest has gone elsewhere or pressed another one meanwhile. */
export const thenShow = async (loaded: Promise<unknown>, params: RouteParams['order-placed-screen']) => {
  const place = navigationRef.getCurrentRoute()?.key;
  opening = loaded;
  await loaded;
  if (opening === loaded && navigationRef.getCurrentRoute()?.key === place)
    navigationRef.navigate('order-placed-screen', params);
};

/** Loads an order and opens its screen, which then follows it. Resolves to whether that worked. */
export const openLiveOrder =
  (orderId: ServerId, isGoBack: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(setActiveOrderId(orderId));
    try {
      await thenShow(dispatch(fetchPlacedOrderById(orderId)), { isGoBack });
      return true;
    } catch {
      return false;
    }
  };

/** Opens an order from a list, as it is now or as it was. */
export const openOrder =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { order_id: orderId } = order;
    if (!isOrderFinished(order) && !isOrderRefundInitiated(order)) {
      await dispatch(openLiveOrder(orderId, true));
      return;
    }
    dispatch(setActiveOrderId(orderId));
    await thenShow(dispatch(fetchPastOrderDetail(orderId)), { isGoBack: true, isPastOrderDetail: true });
  };
