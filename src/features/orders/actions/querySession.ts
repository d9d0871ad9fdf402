import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { DineInSessionDetails, OrderRecord } from '@/constants/records/order';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

type SessionReply = ApiResult<{ session_details?: DineInSessionDetails | null }>;

const ATTEMPTS = 3;

/** Returns the session of the guest's table, with one page of its orders. */
export const querySession =
  (page: number): AppThunk<Promise<SessionReply>> =>
  (_, getState) =>
    appGetRequest(
      ApiEndpoints.fetch_dine_in_orders(
        selectTableDetail(getState())?.current_session?.id ?? '',
        PAGINATION_PER_PAGE_DATA_COUNT,
        page,
        selectSelectedOutlet(getState())?.outlet_id ?? '',
      ),
    );

/** Combines the responses for all pages into one. If a page fails, returns the failed response. */
const queryPages = (): AppThunk<Promise<SessionReply>> => async (dispatch) => {
  const orders: OrderRecord[] = [];
  for (let page = 1; ; page += 1) {
    const reply = await dispatch(querySession(page));
    const session = reply.data?.session_details;
    if (!reply.success || !session) return reply;
    orders.push(...(session.orders?.data ?? []));
    const last_page = session.orders?.last_page ?? 1;
    const whole = { ...session, orders: { data: orders, last_page } };
    if (page >= last_page) return { ...reply, data: { ...reply.data, session_details: whole } };
  }
};

/**
 * Returns the session of the guest's table, with all of its orders. Starts again if an order appears twice, because
 * then a new order has shifted the others between two requests.
 */
export const queryWholeSession = (): AppThunk<Promise<SessionReply>> => async (dispatch) => {
  for (let attemptsLeft = ATTEMPTS; attemptsLeft > 0; attemptsLeft -= 1) {
    const reply = await dispatch(queryPages());
    const ids = reply.data?.session_details?.orders?.data.map(({ order_id }) => order_id) ?? [];
    if (new Set(ids).size === ids.length) return reply;
  }
  // The list has changed during every attempt. Callers treat this like a lost connection.
  return { success: false, msg: '', isNetworkError: true };
};
