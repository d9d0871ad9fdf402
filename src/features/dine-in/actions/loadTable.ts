import { isReliableReply } from '@/api/answers';
import { report } from '@/api/report';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { updateOrderedSessions } from '../rules/orderedSessions';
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

/** Also ends the loading state. */
const setTable = (table: ProvisionalTable | null) => actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table);

/** Leaves the guest's table as it is, and returns it. */
const endLoading = (): AppThunk<ProvisionalTable | null> => (dispatch, getState) => {
  const table = selectTableDetail(getState());
  dispatch(setTable(table));
  return table;
};

/** Makes a loaded table the guest's current one. Returns `null` if there is none or its record is unusable. */
const attach =
  (loaded: OutletTable | null | undefined, isLink = false): AppThunk<OutletTable | null> =>
  (dispatch, getState) => {
    if (!loaded) return null;
    const tableBefore = selectTableDetail(getState());
    const wasLink = tableBefore?.isDeeplinkTable && tableBefore.code === loaded.code;
    const table = isLink || wasLink ? { ...loaded, isDeeplinkTable: true } : loaded;
    try {
      if (!table.ordering_mode) throw new Error('The table has no ordering mode');
      if (table.current_session?.id) dispatch(setUsersSessionDetail({ data: table.code }));
      const sessions = updateOrderedSessions(getState().applicationState.usersDineInOrders, tableBefore, table);
      dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', sessions));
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
    const requestsSoFar = otherTableRequests;
    const session = table.current_session?.id;
    const reply = await queryTable(table.code, session);
    const current = selectTableDetail(getState());
    const isOutdated = otherTableRequests > requestsSoFar || current?.code !== table.code;
    // Don't end the loading state, because another table may be loading now.
    if (isOutdated) return current;

    const loaded = reply.data?.outlets;
    // A link attaches its table with only its code, so the guest can't keep that table unless it loads.
    const hasLoadedBefore = table.id !== undefined;
    if (!hasLoadedBefore) {
      const attached = dispatch(attach(loaded, isLink));
      if (!attached) dispatch(setTable(null));
      return attached;
    }
    if (!isReliableReply(reply)) return dispatch(endLoading());
    if (loaded && hasSessionEnded(loaded, session)) {
      // While the guest is paying, ignore that the table has been settled. The check before the charge handles that.
      if (isOnPaymentRoute()) return dispatch(endLoading());
      const isStaying = await dispatch(applySessionEnd());
      if (!isStaying) return null;
    }
    const attached = dispatch(attach(loaded, isLink));
    if (!attached) await dispatch(clearTableAndRefreshMenu());
    return attached;
  };

/** Moves the guest to another table. They keep their current one if the new one can't be used. */
const openTable =
  (code: string, { isDeeplinkTable, isWanted = () => true }: TableQuery): AppThunk<Promise<ProvisionalTable | null>> =>
  async (dispatch, getState) => {
    const run = startOutletRun();
    const requestsSoFar = ++otherTableRequests;
    const tableBefore = selectTableDetail(getState());
    const reply = await queryTable(code, tableBefore?.current_session?.id);
    const current = selectTableDetail(getState());
    // For example, a link may have opened a third table since.
    const isAtThirdTable = current && current.code !== tableBefore?.code && current.code !== code;
    const isOutdated = otherTableRequests > requestsSoFar || isAtThirdTable;
    if (isOutdated) return current;

    const loaded = reply.data?.outlets ?? undefined;
    const hasSwitchedOutlet = run.isOvertaken();
    if (hasSwitchedOutlet || !isWanted(loaded)) return dispatch(endLoading());
    const attached = dispatch(attach(loaded, isDeeplinkTable));
    if (!attached) dispatch(endLoading());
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
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_START'));
    if (table?.code === code) return dispatch(reloadTable(table, query.isDeeplinkTable));
    return dispatch(openTable(code, query));
  };
