import { partition } from 'es-toolkit/array/partition';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderCancelled, isOrderRated } from '../rules/orderStatus';
import { addEndedOrder } from './endedOrders';
import type { PastOrdersReply } from './fetchPastOrders';
import { isRatingPostponed, removeOrderIdFromInteractedOrdersList } from './orderIdsToBeRated';

const firstPage = { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER };

/**
 * Looks through the guest's past orders, newest first, and shows on home the one that they can rate next. Also shows
 * recently cancelled orders there.
 */
export const getOrderIdToRate =
  ({ next_page_url }: { next_page_url?: string | null } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    if (!authToken) return;
    const { data } = next_page_url
      ? await appGetRequest<PastOrdersReply>(next_page_url)
      : await appGetRequest<PastOrdersReply>(ApiEndpoints.fetch_user_past_orders, firstPage);
    if (!data?.order || selectAuthToken(getState()) !== authToken) return;

    const { data: orders = [], next_page_url: nextPage } = data.order;
    const [rated, unrated] = partition(orders, isOrderRated);
    const [cancelled, others] = partition(unrated, isOrderCancelled);
    rated.forEach(({ order_id: orderId }) => dispatch(removeOrderIdFromInteractedOrdersList({ orderId })));
    cancelled.forEach((order) => dispatch(addEndedOrder(order)));

    const [newest] = others;
    if (!newest) {
      if (nextPage) await dispatch(getOrderIdToRate({ next_page_url: nextPage }));
      return;
    }
    // `addEndedOrder` skips the order if it hasn't been delivered yet.
    if (!isRatingPostponed(getState(), newest.order_id)) dispatch(addEndedOrder(newest));
  };
