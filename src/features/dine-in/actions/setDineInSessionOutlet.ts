import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { DineInSession, ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import {
  isOutletChosen,
  type OutletRun,
  showOutletSearch,
  startOutletRun,
} from '@/features/outlets/actions/outletRuns';
import { type CanMoveTo, watchUnfinishedOrder } from '@/features/outlets/actions/watchUnfinishedOrder';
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
  /** The id of the table's outlet. Missing if no open session was found in time or the outlet didn't load. */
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
  tableRequest: Promise<ProvisionalTable | null>;
  code: string;
  /**
   * The ordering mode that was selected by default when the app switched to this outlet. If the guest has chosen
   * another one since, they keep it.
   */
  modeBefore: OrderingModeKey;
  isWanted: () => boolean;
}

/**
 * Shows the dine-in menu once the table has loaded. Its outlet is already selected. Repeats a failed request once, so
 * that guests don't have to scan their own table again.
 */
const showLateTable =
  ({ tableRequest, code, modeBefore, isWanted }: LateTable): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    let table = await tableRequest;
    const mustRetry = !table && isWanted() && !selectIsLoadingTable(getState());
    if (mustRetry) table = await dispatch(loadTable({ qrData: code, isWanted }));
    if (table) await dispatch(showDineInMenu(modeBefore));
  };

/** Takes the guest to the table of their session, and selects its outlet even if the table is late or fails to load. */
const goToTable =
  (
    { outlet_table: { code, outlet_id } }: DineInSession,
    run: OutletRun,
    canMoveTo: CanMoveTo,
  ): AppThunk<Promise<SessionOutlet>> =>
  async (dispatch) => {
    const isWanted = () => canMoveTo(outlet_id, code);
    const tableRequest = code ? dispatch(loadTable({ qrData: code, isWanted })) : undefined;
    const table = tableRequest && (await waitAtMost(tableRequest));
    const { outlet, menuLoaded } = await dispatch(
      fetchOutletDetail({ outletId: outlet_id, isSetNearestOutlet: true, run, isWanted }),
    );
    const isOutletOpen = menuLoaded !== undefined;
    if (isOutletOpen && tableRequest && !table) {
      const isStillAtOutlet = () => !run.isOvertaken();
      const lateTable: LateTable = { tableRequest, code, modeBefore: DINE_IN_MODE, isWanted: isStillAtOutlet };
      dispatch(showLateTable(lateTable)).catch(reportFailure);
    }
    return outlet ? { selectedOutLet: outlet_id, menuLoaded } : {};
  };

/** The ordering mode in which an outlet opens by default. If another one is selected, the guest has chosen it. */
const selectDefaultMode = (state: RootState) =>
  chooseOrderingMode(selectOrderingModeTabs(state), { selected: selectSelectedModeKey(state), isSelectedKept: false });

/**
 * Handles sessions that load so late that the app has already started without them. If the guest is at the table's
 * outlet, only attaches the table. Otherwise switches to that outlet, unless this would interrupt what they have begun.
 */
const handleLateSessions =
  (
    sessionsRequest: Promise<DineInSession[] | undefined>,
    run: OutletRun,
    canMoveTo: CanMoveTo,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [session] = (await sessionsRequest) ?? [];
    if (!session || run.isOvertaken() || selectIsLoadingTable(getState())) return;
    const { code, outlet_id } = session.outlet_table;
    const isAtOutlet = () => isOutletChosen(getState()) && isSameId(outlet_id, selectOutletId(getState()));
    if (isAtOutlet() && code) {
      const modeBefore = selectDefaultMode(getState());
      const isWanted = () => isAtOutlet() && canMoveTo(outlet_id, code);
      const tableRequest = dispatch(loadTable({ qrData: code, isWanted }));
      await dispatch(showLateTable({ tableRequest, code, modeBefore, isWanted }));
    } else if (canMoveTo(outlet_id, code)) {
      await dispatch(goToTable(session, startOutletRun(), canMoveTo));
    }
  };

/**
 * Returns guests to the table where they still have a session. The launch waits at most two seconds for the sessions,
 * and then at most two for the table. Whatever loads later is handled in the background.
 */
export const setDineInSessionOutlet =
  (run: OutletRun): AppThunk<Promise<SessionOutlet | undefined>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    dispatch(showOutletSearch());
    const canMoveTo = dispatch(watchUnfinishedOrder());
    try {
      const sessionsRequest = dispatch(fetchSessions({ isStart: true }));
      const sessions = await waitAtMost(sessionsRequest);
      if (!sessions) {
        dispatch(handleLateSessions(sessionsRequest, run, canMoveTo)).catch(reportFailure);
        return {};
      }
      const [session] = sessions;
      if (!session) return {};
      const { code, outlet_id } = session.outlet_table;
      // The guest has selected another outlet since. Return an id, so that the launch doesn't look for an outlet.
      if (run.isOvertaken()) return { selectedOutLet: outlet_id };
      // For example, the guest has tapped a link to another table. Loading this one would cancel that request.
      if (!canMoveTo(outlet_id, code)) return {};
      return await dispatch(goToTable(session, run, canMoveTo));
    } catch (error) {
      reportFailure(error);
      return {};
    }
  };
