import { isSilence } from '@/api/answers';
import { orderedRuns } from '@/api/orderedRuns';
import { INITIAL_PAGINATION_PAGE_NUMBER } from '@/constants/appConstants';
import type { DineInSessionDetails, OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDineInOrders } from '@/store/setters/orders';
import { selectTableDetail } from '@/store/slices/applicationState';
import { selectAuthToken, selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { tableAmountDue } from '../rules/tableAmountDue';
import { isFromLocalCart } from '../selectors/isFromLocalCart';
import { clearLocalOrderCartState } from './clearLocalOrderCartState';
import { querySession, queryWholeSession } from './querySession';
import { updateCurrentUsersDineInOrders } from './updateCurrentUsersDineInOrders';

interface Page {
  /** 1 loads all pages. Any other page is added to the list, but the app never asks for one. */
  pageNumberToFetch: number;
  /** If set, the page replaces the list, even if it isn't the first one. */
  perPage?: number;
}

interface SessionResult extends DineInSessionDetails {
  /** The server didn't answer, so the session may still be open. */
  isUnknown?: boolean;
}

/** Remembers whether the guest has ordered at the table. Clears the cart if it has become one of the orders. */
const applyOwnOrders =
  (orders: OrderRecord[]): AppThunk =>
  (dispatch, getState) => {
    const guest = selectUserData(getState())?.id;
    const own = orders.find(({ customer }) => isSameId(customer?.id, guest));
    if (own) dispatch(updateCurrentUsersDineInOrders({ orderId: own.order_id }));
    if (orders.some(isFromLocalCart(getState()))) dispatch(clearLocalOrderCartState());
  };

export const applyTableSession =
  (session: DineInSessionDetails, { pageNumberToFetch, perPage }: Page): AppThunk =>
  (dispatch, getState) => {
    const loaded = session.orders?.data ?? [];
    const isNewList = pageNumberToFetch === INITIAL_PAGINATION_PAGE_NUMBER || perPage !== undefined;
    const dineInOrders = isNewList ? loaded : [...getState().orderState.dineInOrders, ...loaded];
    dispatch(applyOwnOrders(dineInOrders));
    dispatch(
      actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', {
        dineInOrders,
        dineInToPayAmount: tableAmountDue(session),
        dineInOrdersBillTotal: session.total_bill ?? 0,
        totalDineInOrders: session.total_orders ?? 0,
        dineInPrepaidAmount: session.paid_amount ?? 0,
        pendingOrderCount: session.pending_order_count,
        dineInOrdersLastPageToFetch: session.orders?.last_page,
      }),
    );
  };

const startRun = orderedRuns();

/**
 * Loads the orders and the bill of the guest's table. A request for the first page loads all pages, so that a large
 * party sees everything it has ordered. Without a session, the result has no `table_details`.
 */
export const fetchDineInOrders =
  (page: Page): AppThunk<Promise<SessionResult>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    if (!authToken) {
      await dispatch(resetDineInTableState('fetchDineInOrders'));
      return {};
    }
    const { pageNumberToFetch } = page;
    const isFirst = pageNumberToFetch === INITIAL_PAGINATION_PAGE_NUMBER;
    if (!isFirst && pageNumberToFetch > (getState().orderState.dineInOrdersLastPageToFetch ?? 0)) return {};

    const { claim } = startRun();
    const tableCode = selectTableDetail(getState())?.code;
    const result = await dispatch(isFirst ? queryWholeSession() : querySession(pageNumberToFetch));
    const session = result.data?.session_details;
    const outcome: SessionResult = session ?? { isUnknown: isSilence(result) };

    const isSameTable = selectTableDetail(getState())?.code === tableCode;
    const isSameGuest = selectAuthToken(getState()) === authToken;
    if (!isSameTable || !isSameGuest) return outcome;
    // Don't change the bill while the guest is paying it.
    if (isOnPaymentRoute()) return outcome;
    const isOvertaken = !claim();
    if (isOvertaken) return outcome;

    if (session) {
      dispatch(applyTableSession(session, page));
      return outcome;
    }
    // If only a later page failed, keep the list. Otherwise, clear it, because the amounts may be out of date.
    const hasLaterPageFailed = !isFirst && !result.success;
    if (!hasLaterPageFailed) dispatch(clearDineInOrders());
    return outcome;
  };
