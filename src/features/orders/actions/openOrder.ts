import type { OrderRecord } from '@/constants/records/order';
import { label } from '@/shell/label';
import { navigationRef, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { soon } from '@/shell/soon';
import { setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { fetchPastOrderDetail } from './fetchPastOrderDetail';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import type { OrderLoss } from './loadOrder';
import { showOrder } from './showOrder';

const tellItIsGone = () =>
  showAppAlert({
    title: label('order_detail_error', 'order_detail_error'),
    message: label('error_while_loading_order_detail', 'error_while_loading_order_detail'),
  });

/** What the guest has pressed last. */
let pressed: OrderRecord | undefined;

/**
 * Opens an order as it is now or, where the server does not tell in time, as it is known. Nothing opens if the guest has
 * gone elsewhere or pressed another one meanwhile.
 */
export const openOrder =
  (order: OrderRecord, { isGoBack = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isPastOrderDetail = isOrderFinished(order);
    const isHere = watchPage();
    pressed = order;
    dispatch(setActiveOrderId(order.order_id));
    const load = isPastOrderDetail ? fetchPastOrderDetail : fetchPlacedOrderById;
    const outcome = await soon(
      dispatch(load(order.order_id)).then(
        () => 'loaded',
        ({ isGone }: OrderLoss) => (isGone ? 'gone' : 'lost'),
      ),
    );
    if (outcome === 'gone') return tellItIsGone();
    if (pressed !== order || !isHere()) return;
    if (outcome !== 'loaded') dispatch(showOrder(order));
    navigationRef.navigate('order-placed-screen', { isGoBack, isPastOrderDetail });
  };
