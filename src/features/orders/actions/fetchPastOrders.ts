import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { shareRun } from '@/api/shareRun';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

export interface PastOrdersReply {
  order?: { data?: OrderRecord[]; last_page?: number; next_page_url?: string | null };
}

const loadPage =
  (page: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isFirst = page === INITIAL_PAGINATION_PAGE_NUMBER;
    const authToken = selectAuthToken(getState());
    dispatch(actionDispatcher('PAST_ORDERS_REQUEST', { isInitialOrderFetching: isFirst }));
    const { data } = await appGetRequest<PastOrdersReply>(ApiEndpoints.fetch_user_past_orders, {
      per_page: PAGINATION_PER_PAGE_DATA_COUNT,
      page,
    });

    const { ordersList: orders, ordersPageNumberToBeFetched, lastOrdersPageNumber } = getState().orderState;
    if (!data || selectAuthToken(getState()) !== authToken) {
      const unchanged = { orders, ordersPageNumberToBeFetched, lastOrdersPageNumber };
      dispatch(actionDispatcher('PAST_ORDERS_FAILURE', unchanged));
      return false;
    }
    const loaded = data.order?.data ?? [];
    // If an order was placed since the previous page was loaded, this page starts with one that is already in the list.
    const isNew = ({ order_id: id }: OrderRecord) => !orders.some((order) => isSameId(order.order_id, id));
    dispatch(
      actionDispatcher('PAST_ORDERS_SUCCESS', {
        orders: isFirst ? loaded : [...orders, ...loaded.filter(isNew)],
        ordersPageNumberToBeFetched: page + 1,
        lastOrdersPageNumber: data.order?.last_page ?? page,
      }),
    );
    return true;
  };

/** Simultaneous calls share one request, so that no page is loaded twice. */
const request = shareRun<boolean>();

/**
 * Loads the next page of the guest's orders. If that fails, resolves to false, and the next call requests the same page
 * again.
 */
export const fetchPastOrders = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { ordersPageNumberToBeFetched: page, lastOrdersPageNumber } = getState().orderState;
  if (page > lastOrdersPageNumber) return true;
  return request.join(() => dispatch(loadPage(page)));
};
