import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderCancelled, isOrderRated } from '../rules/orderStatus';
import { addEndedOrder } from './endedOrders';
import type { PastOrdersReply } from './fetchPastOrders';
import { removeOrderIdFromInteractedOrdersList } from './orderIdsToBeRated';

const firstPage = { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER };

/**
 * Shows the newest unrated order on home if it has been delivered, unless the guest has called about it. Also shows
 * recently cancelled orders.
 */
export const getOrderIdToRate =
  ({ next_page_url }: { next_page_url?: string | null } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    if (!authToken) return;
    const { orderIdsWillBeRated } = getState().orderState;
    const isPostponed = ({ order_id }: OrderRecord) => orderIdsWillBeRated.some((id) => isSameId(id, order_id));

    const { data } = next_page_url
      ? await appGetRequest<PastOrdersReply>(next_page_url)
      : await appGetRequest<PastOrdersReply>(ApiEndpoints.fetch_user_past_orders, firstPage);
    if (!data?.order || selectAuthToken(getState()) !== authToken) return;

    const { data: orders = [], next_page_url: nextPage } = data.order;
    // Skip cancelled orders, because they can't be rated and would hide older orders for good.
    const newestToRate = orders.find((order) => !isOrderRated(order) && !isOrderCancelled(order));
    for (const order of orders) {
      const canBeRated = order === newestToRate && !isPostponed(order);
      if (isOrderRated(order)) dispatch(removeOrderIdFromInteractedOrdersList({ orderId: order.order_id }));
      else if (canBeRated || isOrderCancelled(order)) dispatch(addEndedOrder(order));
    }
    if (!newestToRate && nextPage) await dispatch(getOrderIdToRate({ next_page_url: nextPage }));
  };
