import type { OrderRecord } from '@/constants/records/order';
import { label } from '@/shell/label';
import { navigationRef, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitAtMost } from '@/shell/waitAtMost';
import { setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { fetchPastOrderDetail } from './fetchPastOrderDetail';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import type { OrderLoadError } from './loadOrder';
import { setShownOrder } from './setShownOrder';

const showNotFoundAlert = () =>
  showAppAlert({
    title: label('order_detail_error', 'order_detail_error'),
    message: label('error_while_loading_order_detail', 'error_while_loading_order_detail'),
  });

let lastPressed: OrderRecord | undefined;

/**
 * Loads an order and opens the tracking screen. If the server doesn't answer within two seconds, the screen shows the
 * last known version. Nothing opens if the guest has left the page or pressed another order in the meantime.
 */
export const openOrder =
  (order: OrderRecord, { isGoBack = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isPastOrderDetail = isOrderFinished(order);
    const isStillOnPage = watchPage();
    lastPressed = order;
    dispatch(setActiveOrderId(order.order_id));
    const load = isPastOrderDetail ? fetchPastOrderDetail : fetchPlacedOrderById;
    const request = dispatch(load(order.order_id)).then(
      () => 'loaded',
      ({ isGone }: OrderLoadError) => (isGone ? 'gone' : 'failed'),
    );
    const outcome = (await waitAtMost(request)) ?? 'late';

    const hasMovedOn = lastPressed !== order || !isStillOnPage();
    if (hasMovedOn) return;
    if (outcome === 'gone') return showNotFoundAlert();
    if (outcome === 'failed' || outcome === 'late') dispatch(setShownOrder(order));
    navigationRef.navigate('order-placed-screen', { isGoBack, isPastOrderDetail });
  };
