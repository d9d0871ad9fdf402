import type { DineInSessionDetails, OrderRecord } from '@/constants/records/order';
import { askForSession, keepSession } from '@/features/orders/actions/fetchDineInOrders';
import { hasAnswered } from '@/features/payments/rules/hasAnswered';
import type { AppThunk } from '@/store/thunk';

const TRIES = 3;

const askForPages = (): AppThunk<Promise<DineInSessionDetails | null | undefined>> => async (dispatch) => {
  const data: OrderRecord[] = [];
  for (let page = 1; ; page += 1) {
    const reply = await dispatch(askForSession(page));
    if (!hasAnswered(reply)) return undefined;
    const session = reply.data?.session_details;
    if (!session) return null;
    data.push(...(session.orders?.data ?? []));
    const last_page = session.orders?.last_page ?? 1;
    if (page >= last_page) return { ...session, orders: { data, last_page } };
  }
};

/**
 * The bill of the guest's table as it is now, with all of its orders: null once the session is over, nothing without an
 * answer. An order that somebody places meanwhile moves the others to further pages, which then come anew.
 */
export const askForTableBill = (): AppThunk<Promise<DineInSessionDetails | null | undefined>> => async (dispatch) => {
  for (let rest = TRIES; rest > 0; rest -= 1) {
    const session = await dispatch(askForPages());
    const ids = session?.orders?.data.map(({ order_id }) => order_id);
    if (!ids || new Set(ids).size === ids.length) return session;
  }
  return undefined;
};

/**
 * The table's payment names every order that it is for, and the list may have shown only the first of them. They come all
 * at once: a page by itself could meet a list that has lost the others. Resolves to whether all are there.
 */
export const loadAllTableOrders = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if ((getState().orderState.dineInOrdersLastPageToFetch ?? 1) <= 1) return true;
  const session = await dispatch(askForTableBill());
  if (session) dispatch(keepSession(session, { pageNumberToFetch: 1 }));
  return Boolean(session);
};
