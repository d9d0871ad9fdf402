import { report } from '@/api/report';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { isReliableReply } from '@/features/payments/rules/isReliableReply';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { marksAt } from '../rules/ownOrders';
import { applySessionEnd, clearTableAndRefreshMenu } from './applySessionEnd';
import { hasSessionEnded, isSafeTableCode, queryTable } from './queryTable';
import { updateDineInTabSettings } from './updateDineInTabSettings';

export interface TableQuery {
  /** The table's code. Defaults to the guest's current table. */
  qrData?: string;
  isDeeplinkTable?: boolean;
  /** Called before another table is attached. Returns false if the guest no longer wants it. */
  isWanted?: (table?: OutletTable) => boolean;
}

const setTable = (table: ProvisionalTable | null) => actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table);

const attach =
  (table: OutletTable): AppThunk<OutletTable> =>
  (dispatch, getState) => {
    if (!table.ordering_mode) throw new Error('The table has no ordering mode');
    if (table.current_session?.id) dispatch(setUsersSessionDetail({ data: table.code }));
    const marks = marksAt(table, selectTableDetail(getState()), getState().applicationState.usersDineInOrders);
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', marks));
    // Update the tab first, so that it is ready when the table appears.
    dispatch(updateDineInTabSettings({ tableOrderingModeData: table.ordering_mode }));
    dispatch(setTable(table));
    return table;
  };

let latestRequest = 0;

/**
 * Loads a table and attaches it, which makes it the guest's current one. Resolves to the current table afterwards, or
 * to `null` if the requested one can't be used.
 *
 * Guests keep their table if the server doesn't answer, if their login has expired, or if a scanned code isn't a
 * table's. When their own table is reloaded, they lose it if the server refuses the request, or if they had ordered
 * there and the staff has settled it. The response is dropped if they have moved on to another table or outlet during
 * the request.
 */
export const loadTable =
  ({ qrData, isDeeplinkTable, isWanted = () => true }: TableQuery = {}): AppThunk<Promise<OutletTable | null>> =>
  async (dispatch, getState) => {
    const attached = selectTableDetail(getState());
    const code = qrData ?? attached?.code ?? '';
    const isOther = code !== attached?.code;
    // A table opened from a link has only its code until the server answers.
    const isOwn = !isOther && attached?.id !== undefined;
    const current = () => selectTableDetail(getState()) as OutletTable | null;
    const giveUp = async () => {
      if (isOwn) await dispatch(clearTableAndRefreshMenu());
      else dispatch(setTable(isOther ? current() : null));
      return null;
    };
    const request = isOther ? (latestRequest += 1) : latestRequest;
    const run = startOutletRun();
    // True if the guest has opened a link to another table since. Links attach their table before it has loaded.
    const hasOpenedAnother = () => ![undefined, attached?.code, code].includes(current()?.code);
    const isCurrent = (loaded?: OutletTable) =>
      request === latestRequest &&
      (isOther ? !hasOpenedAnother() && !run.isOvertaken() && isWanted(loaded) : current()?.code === code);

    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_START'));
    const session = attached?.current_session?.id;
    if (!isSafeTableCode(code)) return giveUp();

    const reply = await queryTable(code, session);
    const table = reply.data?.outlets ?? undefined;
    const isSettled = isOwn && table && hasSessionEnded(table, session);
    // While the guest is paying, ignore that the table has been settled. The check before the charge handles that.
    if (!isCurrent(table) || (isOwn && !isReliableReply(reply)) || (isSettled && isOnPaymentRoute())) {
      // Ends the loading state, unless a newer request is still running.
      if (request === latestRequest) dispatch(setTable(current()));
      return current();
    }
    if (!table) return giveUp();
    if (isSettled && !(await dispatch(applySessionEnd()))) return null;
    const wasLink = attached?.isDeeplinkTable && attached.code === table.code;
    try {
      return dispatch(attach(isDeeplinkTable || wasLink ? { ...table, isDeeplinkTable: true } : table));
    } catch (error) {
      report('fetchTableDetail', error);
      return giveUp();
    }
  };
