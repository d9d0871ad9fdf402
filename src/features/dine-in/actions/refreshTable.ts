import { isSilence } from '@/api/answers';
import { report } from '@/api/report';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { marksAt } from '../rules/ownOrders';
import { endSession, leaveTable } from './endSession';
import { queryTable, isSettledSince, isTableCode } from './queryTable';
import { updateDineInTabSettings } from './updateDineInTabSettings';

export interface TableQuestion {
  /** The code of a table. None: the attached one. */
  qrData?: string;
  isDeeplinkTable?: boolean;
  /** Asked before another table is attached: the guest may have left the scanner. */
  isWanted?: (table?: OutletTable) => boolean;
}

const store = (table: ProvisionalTable | null) => actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table);

const attach =
  (table: OutletTable): AppThunk<OutletTable> =>
  (dispatch, getState) => {
    if (!table.ordering_mode) throw new Error('A table without a kind of service');
    if (table.current_session?.id) dispatch(setUsersSessionDetail({ data: table.code }));
    const marks = marksAt(table, selectTableDetail(getState()), getState().applicationState.usersDineInOrders);
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', marks));
    // The tab comes before the table: whoever sees the one finds the other.
    dispatch(updateDineInTabSettings({ tableOrderingModeData: table.ordering_mode }));
    dispatch(store(table));
    return table;
  };

let latest = 0;

/**
 * Asks the server for a table and attaches it; resolves to the table at which the guest is then. No answer about the
 * table that they sit at leaves them there, and so does a code that is no table's; settled, it may be theirs no longer.
 * An answer about a table that they have left meanwhile is dropped, and so is one about another table when they have gone
 * on to another outlet.
 */
export const refreshTable =
  ({ qrData, isDeeplinkTable, isWanted = () => true }: TableQuestion = {}): AppThunk<Promise<OutletTable | null>> =>
  async (dispatch, getState) => {
    const attached = selectTableDetail(getState());
    const code = qrData ?? attached?.code ?? '';
    const isOther = code !== attached?.code;
    // Of a table from a link only the code is known until the server has answered.
    const isOwn = !isOther && attached?.id !== undefined;
    const current = () => selectTableDetail(getState()) as OutletTable | null;
    const giveUp = async () => {
      if (isOwn) await dispatch(leaveTable());
      else dispatch(store(isOther ? current() : null));
      return null;
    };
    const question = isOther ? (latest += 1) : latest;
    const run = startOutletRun();
    // A link that is opened meanwhile seats the guest at once.
    const isSeatedSince = () => ![undefined, attached?.code, code].includes(current()?.code);
    const isCurrent = (told?: OutletTable) =>
      question === latest &&
      (isOther ? !isSeatedSince() && !run.isOvertaken() && isWanted(told) : current()?.code === code);

    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_START'));
    const session = attached?.current_session?.id;
    if (!isTableCode(code)) return giveUp();

    const reply = await queryTable(code, session);
    const table = reply.data?.outlets ?? undefined;
    const isSettled = isOwn && table && isSettledSince(table, session);
    // Who is paying keeps the bill that they see: the last look before the charge tells them.
    if (!isCurrent(table) || (isOwn && isSilence(reply)) || (isSettled && isOnPaymentRoute())) {
      // A newer question is still under way.
      if (question === latest) dispatch(store(current()));
      return current();
    }
    if (!table) return giveUp();
    if (isSettled && !(await dispatch(endSession()))) return null;
    const wasLink = attached?.isDeeplinkTable && attached.code === table.code;
    try {
      return dispatch(attach(isDeeplinkTable || wasLink ? { ...table, isDeeplinkTable: true } : table));
    } catch (error) {
      report('fetchTableDetail', error);
      return giveUp();
    }
  };
