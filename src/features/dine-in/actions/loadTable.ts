import { isReliableReply } from '@/api/answers';
import { report } from '@/api/report';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import { type OutletRun, startOutletRun } from '@/features/outlets/actions/outletRuns';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { ownOrdersAt } from '../rules/ownOrders';
import { applySessionEnd, clearTableAndRefreshMenu } from './applySessionEnd';
import { hasSessionEnded, queryTable } from './queryTable';
import { updateDineInTabSettings } from './updateDineInTabSettings';

export interface TableQuery {
  /** The table's code. Defaults to the guest's current table. */
  qrData?: string;
  isDeeplinkTable?: boolean;
  /** Called before another table is attached. Returns false if the guest no longer wants it. */
  isWanted?: (table?: OutletTable) => boolean;
}

const setTable = (table: ProvisionalTable | null) => actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table);

/** Ends the loading state. Returns the guest's table, which stays as it is. */
const keepCurrentTable = (): AppThunk<ProvisionalTable | null> => (dispatch, getState) => {
  const table = selectTableDetail(getState());
  dispatch(setTable(table));
  return table;
};

/**
 * Makes a loaded table the guest's current one. `previous` is the one that they had when the request began. Returns
 * `null` if the loaded record is unusable.
 */
const attach =
  (loaded: OutletTable, previous: ProvisionalTable | null, isLink?: boolean): AppThunk<OutletTable | null> =>
  (dispatch, getState) => {
    const wasLink = previous?.isDeeplinkTable && previous.code === loaded.code;
    const table = isLink || wasLink ? { ...loaded, isDeeplinkTable: true } : loaded;
    try {
      if (!table.ordering_mode) throw new Error('The table has no ordering mode');
      if (table.current_session?.id) dispatch(setUsersSessionDetail({ data: table.code }));
      const marks = ownOrdersAt(table, selectTableDetail(getState()), getState().applicationState.usersDineInOrders);
      dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', marks));
      // Update the tab first, so that it is ready when the table appears.
      dispatch(updateDineInTabSettings({ tableOrderingModeData: table.ordering_mode }));
      dispatch(setTable(table));
      return table;
    } catch (error) {
      report('fetchTableDetail', error);
      return null;
    }
  };

/** Counts the requests for other tables. Each one makes all earlier requests outdated, reloads included. */
let otherTableRequests = 0;

/**
 * Reloads the guest's table. They lose it if the server refuses the request, or if they had ordered there and the staff
 * has settled the bill.
 */
const reloadTable =
  (table: ProvisionalTable, isLink?: boolean): AppThunk<Promise<ProvisionalTable | null>> =>
  async (dispatch, getState) => {
    const session = table.current_session?.id;
    const request = otherTableRequests;
    const reply = await queryTable(table.code, session);
    if (request !== otherTableRequests) return selectTableDetail(getState());

    const hasLeft = selectTableDetail(getState())?.code !== table.code;
    if (hasLeft) return dispatch(keepCurrentTable());
    const loaded = reply.data?.outlets;
    // A table opened from a link has only its code until the server answers for the first time.
    const isKnown = table.id !== undefined;
    if (isKnown && !isReliableReply(reply)) return dispatch(keepCurrentTable());
    if (isKnown && loaded && hasSessionEnded(loaded, session)) {
      // While the guest is paying, ignore that the table has been settled. The check before the charge handles that.
      if (isOnPaymentRoute()) return dispatch(keepCurrentTable());
      const isStaying = await dispatch(applySessionEnd());
      if (!isStaying) return null;
    }
    const attached = loaded ? dispatch(attach(loaded, table, isLink)) : null;
    if (!attached) await dispatch(isKnown ? clearTableAndRefreshMenu() : setTable(null));
    return attached;
  };

/** Moves the guest to another table. They keep their current one if the new one can't be used. */
const openTable =
  (
    code: string,
    { isDeeplinkTable, isWanted = () => true }: TableQuery,
    run: OutletRun,
  ): AppThunk<Promise<ProvisionalTable | null>> =>
  async (dispatch, getState) => {
    const previous = selectTableDetail(getState());
    const request = ++otherTableRequests;
    const reply = await queryTable(code, previous?.current_session?.id);
    if (request !== otherTableRequests) return selectTableDetail(getState());

    const loaded = reply.data?.outlets ?? undefined;
    // Links attach their table before it has loaded.
    const current = selectTableDetail(getState())?.code;
    const hasOpenedLink = current !== undefined && current !== previous?.code && current !== code;
    if (hasOpenedLink || run.isOvertaken() || !isWanted(loaded)) return dispatch(keepCurrentTable());

    const attached = loaded ? dispatch(attach(loaded, previous, isDeeplinkTable)) : null;
    if (!attached) dispatch(keepCurrentTable());
    return attached;
  };

/**
 * Loads a table and attaches it, which makes it the guest's current one. Resolves to the current table afterwards, or
 * to `null` if the requested one can't be used. Guests keep their table if the server doesn't answer or if their login
 * has expired. The response is dropped if they have moved on to another table or outlet during the request.
 */
export const loadTable =
  (query: TableQuery = {}): AppThunk<Promise<ProvisionalTable | null>> =>
  (dispatch, getState) => {
    const table = selectTableDetail(getState());
    const code = query.qrData ?? table?.code ?? '';
    // Also for a reload, because `prefetchHome` doesn't request outlets once a run has started.
    const run = startOutletRun();
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_START'));
    return dispatch(table?.code === code ? reloadTable(table, query.isDeeplinkTable) : openTable(code, query, run));
  };
