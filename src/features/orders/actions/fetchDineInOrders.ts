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
import { toPayAt } from '../rules/toPayAt';
import { isOfHeldCart } from '../selectors/isOfHeldCart';
import { askForSession, askForWholeSession } from './askForSession';
import { clearLocalOrderCartState } from './clearLocalOrderCartState';
import { updateCurrentUsersDineInOrders } from './updateCurrentUsersDineInOrders';

interface Page {
  pageNumberToFetch: number;
  /** Given: the page replaces the list, whatever its number. */
  perPage?: number;
}

interface SessionResult extends DineInSessionDetails {
  /** The server has not answered: the session may still be open. */
  isUnknown?: boolean;
}

/** Tells the phone what the guest themself has ordered at the table: it keeps the table for them, and drops the cart. */
const noteOwnOrders =
  (orders: OrderRecord[]): AppThunk =>
  (dispatch, getState) => {
    const guest = selectUserData(getState())?.id;
    const own = orders.find(({ customer }) => isSameId(customer?.id, guest));
    if (own) dispatch(updateCurrentUsersDineInOrders({ orderId: own.order_id }));
    if (orders.some(isOfHeldCart(getState()))) dispatch(clearLocalOrderCartState());
  };

export const keepSession =
  (session: DineInSessionDetails, { pageNumberToFetch, perPage }: Page): AppThunk =>
  (dispatch, getState) => {
    const loaded = session.orders?.data ?? [];
    const isNewList = pageNumberToFetch === INITIAL_PAGINATION_PAGE_NUMBER || perPage !== undefined;
    const dineInOrders = isNewList ? loaded : [...getState().orderState.dineInOrders, ...loaded];
    dispatch(noteOwnOrders(dineInOrders));
    dispatch(
      actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', {
        dineInOrders,
        dineInToPayAmount: toPayAt(session),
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
 * Loads the orders of the guest's session at a table, and its bill. The first page brings the others along: a large party
 * sees all that it has ordered. Without a session the result has no `table_details`.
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
    const result = await dispatch(isFirst ? askForWholeSession() : askForSession(pageNumberToFetch));
    const session = result.data?.session_details;
    const isElsewhere = selectTableDetail(getState())?.code !== tableCode || selectAuthToken(getState()) !== authToken;
    // The bill that the guest is paying must not change under their hands.
    const isUnwanted = isElsewhere || isOnPaymentRoute() || !claim();
    if (session) {
      if (!isUnwanted) dispatch(keepSession(session, page));
      return session;
    }
    // Without a further page the list is still right. Without the first one its amounts may be old.
    if (!isUnwanted && (isFirst || result.success)) dispatch(clearDineInOrders());
    return { isUnknown: isSilence(result) };
  };
