import type { ApiResult } from '@/api/client';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { DineInSessionDetails, OrderRecord } from '@/constants/records/order';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

type SessionReply = ApiResult<{ session_details?: DineInSessionDetails | null }>;

const TRIES = 3;

/** Asks for the session of the guest's table, with one page of its orders. */
export const askForSession =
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

/** The last page's answer, with the orders of all. One that fails stands for the whole. */
const askForPages = (): AppThunk<Promise<SessionReply>> => async (dispatch) => {
  const orders: OrderRecord[] = [];
  for (let page = 1; ; page += 1) {
    const reply = await dispatch(askForSession(page));
    const session = reply.data?.session_details;
    if (!reply.success || !session) return reply;
    orders.push(...(session.orders?.data ?? []));
    const last_page = session.orders?.last_page ?? 1;
    const whole = { ...session, orders: { data: orders, last_page } };
    if (page >= last_page) return { ...reply, data: { ...reply.data, session_details: whole } };
  }
};

/**
 * Asks for the session of the guest's table, with all of its orders. One that somebody places meanwhile moves the others
 * to further pages, which then come anew.
 */
export const askForWholeSession = (): AppThunk<Promise<SessionReply>> => async (dispatch) => {
  for (let rest = TRIES; rest > 0; rest -= 1) {
    const reply = await dispatch(askForPages());
    const ids = reply.data?.session_details?.orders?.data.map(({ order_id }) => order_id) ?? [];
    if (new Set(ids).size === ids.length) return reply;
  }
  return { success: false, msg: '', isNetworkError: true };
};
