import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { DineInSession, ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import {
  isOutletChosen,
  type OutletRun,
  startOutletRun,
  startOutletSearch,
} from '@/features/outlets/actions/outletRuns';
import { watchUnfinishedOrder, type WouldLoseOrder } from '@/features/outlets/actions/watchUnfinishedOrder';
import { chooseOrderingMode } from '@/features/outlets/rules/outletSettings';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOrderingModeTabs, selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { fetchSessions } from './fetchSessions';
import { loadTable } from './loadTable';
import { showDineInMenu } from './showDineInMenu';

interface SessionOutlet {
  /** The id of the table's outlet. Missing if the guest has no open session or the outlet didn't load. */
  selectedOutLet?: number;
  menuLoaded?: Promise<boolean>;
}

const reportFailure = (error: unknown) => report('setDineInSessionOutlet', error);

/**
 * True while a table is loading, for example because the guest has just scanned it. That table takes priority over the
 * session's.
 */
const selectIsLoadingTable = (state: RootState) => state.applicationState.isLoadingTableDetail;

interface LateTable {
  code: string;
  /** The ordering mode in which the outlet has opened. If the guest has selected another one since, they stay there. */
  modeBefore: OrderingModeKey;
  isWanted: () => boolean;
  /** The first request for the table, if it has already been sent. */
  tableRequest?: Promise<ProvisionalTable | null>;
}

/** Repeats a failed request once, so that guests don't have to scan their own table again. */
const attachLateTable =
  ({ code, modeBefore, isWanted, tableRequest }: LateTable): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const load = () => dispatch(loadTable({ qrData: code, isWanted }));
    let table = await (tableRequest ?? load());
    if (!table && !selectIsLoadingTable(getState())) table = await load();
    if (table) await dispatch(showDineInMenu(modeBefore));
  };

const goToTable =
  (
    { outlet_table: { code, outlet_id } }: DineInSession,
    run: OutletRun,
    wouldLoseOrder: WouldLoseOrder,
  ): AppThunk<Promise<SessionOutlet>> =>
  async (dispatch) => {
    const isWanted = () => !wouldLoseOrder(outlet_id, code);
    const tableRequest = code ? dispatch(loadTable({ qrData: code, isWanted })) : undefined;
    const table = tableRequest && (await waitAtMost(tableRequest));
    const { outlet, menuLoaded } = await dispatch(
      fetchOutletDetail({ outletId: outlet_id, isSetNearestOutlet: true, run, isWanted }),
    );
    // The outlet is open, but its table is late or has failed to load.
    if (tableRequest && !table && menuLoaded) {
      const isStillWanted = () => !run.isOvertaken();
      const late: LateTable = { code, modeBefore: DINE_IN_MODE, isWanted: isStillWanted, tableRequest };
      dispatch(attachLateTable(late)).catch(reportFailure);
    }
    return outlet ? { selectedOutLet: outlet_id, menuLoaded } : {};
  };

/** The ordering mode in which an outlet opens by default. If another one is selected, the guest has chosen it. */
const selectDefaultMode = (state: RootState) =>
  chooseOrderingMode(selectOrderingModeTabs(state), { selected: selectSelectedModeKey(state), isSelectedKept: false });

/**
 * Handles a session that loads so late that the app has already started without it. If the guest is at the table's
 * outlet, only attaches the table. Otherwise switches to that outlet, unless this would interrupt what they have begun.
 */
const goToTableLater =
  (
    sessionsRequest: Promise<DineInSession[] | undefined>,
    run: OutletRun,
    wouldLoseOrder: WouldLoseOrder,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [session] = (await sessionsRequest) ?? [];
    if (!session || run.isOvertaken() || selectIsLoadingTable(getState())) return;
    const { code, outlet_id } = session.outlet_table;
    const isWanted = () => !wouldLoseOrder(outlet_id, code);
    const isThere = isOutletChosen(getState()) && isSameId(outlet_id, selectOutletId(getState()));
    if (isThere && code) {
      await dispatch(attachLateTable({ code, modeBefore: selectDefaultMode(getState()), isWanted }));
    } else if (isWanted()) await dispatch(goToTable(session, startOutletRun(), wouldLoseOrder));
  };

/** Returns guests to the table where they still have a session, at launch or, if the server is slow, later. */
export const setDineInSessionOutlet =
  (run: OutletRun): AppThunk<Promise<SessionOutlet | undefined>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    dispatch(startOutletSearch());
    const wouldLoseOrder = dispatch(watchUnfinishedOrder());
    try {
      const sessionsRequest = dispatch(fetchSessions({ isStart: true }));
      const sessions = await waitAtMost(sessionsRequest);
      if (!sessions) {
        dispatch(goToTableLater(sessionsRequest, run, wouldLoseOrder)).catch(reportFailure);
        return {};
      }
      const [session] = sessions;
      if (!session) return {};
      if (run.isOvertaken()) return { selectedOutLet: session.outlet_table.outlet_id };
      return await dispatch(goToTable(session, run, wouldLoseOrder));
    } catch (error) {
      reportFailure(error);
      return {};
    }
  };
