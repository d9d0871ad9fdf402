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
    const loaded = data && selectAuthToken(getState()) === authToken ? (data.order?.data ?? []) : undefined;
    if (!loaded) {
      const unchanged = { orders, ordersPageNumberToBeFetched, lastOrdersPageNumber };
      dispatch(actionDispatcher('PAST_ORDERS_FAILURE', unchanged));
      return false;
    }
    // An order placed since the last page has moved all others one place down.
    const isNew = ({ order_id: id }: OrderRecord) => !orders.some((order) => isSameId(order.order_id, id));
    dispatch(
      actionDispatcher('PAST_ORDERS_SUCCESS', {
        orders: isFirst ? loaded : [...orders, ...loaded.filter(isNew)],
        ordersPageNumberToBeFetched: page + 1,
        lastOrdersPageNumber: data?.order?.last_page ?? page,
      }),
    );
    return true;
  };

/** The page that is on its way. Whoever asks meanwhile waits for it: until then nobody knows whether there are orders. */
const request = shareRun<boolean>();

/**
 * Loads the next page of the guest's orders. A page that fails leaves all as it is: the next call asks for it again.
 * Resolves to false then.
 */
export const fetchPastOrders = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { ordersPageNumberToBeFetched: page, lastOrdersPageNumber } = getState().orderState;
  if (page > lastOrdersPageNumber) return true;
  return request.join(() => dispatch(loadPage(page)));
};
