import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import { isSameId } from '@/constants/serverValues';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderCancelled } from '../rules/orderStatus';
import type { PastOrdersReply } from './fetchPastOrders';
import { removeOrderIdFromInteractedOrdersList } from './orderIdsToBeRated';
import { setOrderIdToBeRated } from './setOrderIdToBeRated';

const firstPage = { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER };

/** Finds the newest order that the guest has not rated, and offers it. */
export const getOrderIdToRate =
  ({ next_page_url }: { next_page_url?: string | null } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    if (!authToken) return;
    const { orderIdsWillBeRated } = getState().orderState;

    const { data } = next_page_url
      ? await appGetRequest<PastOrdersReply>(next_page_url)
      : await appGetRequest<PastOrdersReply>(ApiEndpoints.fetch_user_past_orders, firstPage);
    if (!data?.order || selectAuthToken(getState()) !== authToken) return;
    // The stars that the guest is just giving are for the order that they were asked about.
    if (getState().uiModalsState.isShowOrderRateModal) return;

    const { data: orders = [], next_page_url: nextPage } = data.order;
    // Nobody ever rates a cancelled order: it would hide all that came before it for good.
    const order = orders.find((each) => !each.feedback && !isOrderCancelled(each));
    for (const { order_id: orderId, feedback } of order ? orders.slice(0, orders.indexOf(order)) : orders)
      if (feedback) dispatch(removeOrderIdFromInteractedOrdersList({ orderId }));

    if (order) {
      if (orderIdsWillBeRated.some((id) => isSameId(id, order.order_id))) return;
      dispatch(setOrderIdToBeRated({ orderId: order.order_id, orderingMode: order.ordering_mode?.tab ?? null, order }));
    } else if (nextPage) {
      await dispatch(getOrderIdToRate({ next_page_url: nextPage }));
    }
  };
