import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { DineInSession, OutletTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import {
  isOutletChosen,
  type OutletRun,
  startOutletRun,
  startOutletSearch,
} from '@/features/outlets/actions/outletRuns';
import { type WouldLoseOrder, watchUnfinishedOrder } from '@/features/outlets/actions/watchUnfinishedOrder';
import { chooseOrderingMode } from '@/features/outlets/rules/outletSettings';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOrderingModeTabs, selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { fetchSessions } from './fetchSessions';
import { refreshTable } from './refreshTable';
import { showDineInMenu } from './showDineInMenu';

interface SessionOutlet {
  /** The outlet's id. Missing: the guest has no open session. */
  selectedOutLet?: number;
  menuLoaded?: Promise<boolean>;
}

const reportFailure = (error: unknown) => report('setDineInSessionOutlet', error);

/** The guest has just scanned a code, say: that table goes before the one that the server remembers. */
const selectIsTableAsked = (state: RootState) => state.applicationState.isLoadingTableDetail;

/** Asks once more for a table whose request was lost: the guest would have to scan their own table again. */
const sitDown =
  (
    qrData: string,
    modeBefore: OrderingModeKey,
    isWanted: () => boolean,
    first?: Promise<OutletTable | null>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const ask = () => dispatch(refreshTable({ qrData, isWanted }));
    const table = (await (first ?? ask())) ?? (selectIsTableAsked(getState()) ? null : await ask());
    if (table) await dispatch(showDineInMenu(modeBefore));
  };

const goToTable =
  (
    { outlet_table: { code, outlet_id } }: DineInSession,
    run: OutletRun,
    isLedAway: WouldLoseOrder,
  ): AppThunk<Promise<SessionOutlet>> =>
  async (dispatch) => {
    const isWanted = () => !isLedAway(outlet_id, code);
    const answer = code ? dispatch(refreshTable({ qrData: code, isWanted })) : undefined;
    const table = answer && (await waitAtMost(answer));
    const { outlet, menuLoaded } = await dispatch(
      fetchOutletDetail({ outletId: outlet_id, isSetNearestOutlet: true, run, isWanted }),
    );
    if (answer && !table && menuLoaded)
      dispatch(sitDown(code, DINE_IN_MODE, () => !run.isOvertaken(), answer)).catch(reportFailure);
    return outlet ? { selectedOutLet: outlet_id, menuLoaded } : {};
  };

/** The ordering mode in which the app opens an outlet by itself: whoever is in another one has chosen it. */
const selectFirstMode = (state: RootState) =>
  chooseOrderingMode(selectOrderingModeTabs(state), { selected: selectSelectedModeKey(state), isSelectedKept: false });

/**
 * Nobody waits long for the answer. Who is at the table's outlet by the time it comes has the table as well, and all else
 * stays as it is. Who has begun something elsewhere stays there. Else their table also goes before the nearest outlet,
 * which may be known even later.
 */
const goToTableLater =
  (answer: Promise<DineInSession[] | undefined>, run: OutletRun, isLedAway: WouldLoseOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [session] = (await answer) ?? [];
    if (!session || run.isOvertaken() || selectIsTableAsked(getState())) return;
    const { code, outlet_id } = session.outlet_table;
    const isWanted = () => !isLedAway(outlet_id, code);
    const isThere = isOutletChosen(getState()) && isSameId(outlet_id, selectOutletId(getState()));
    if (isThere && code) await dispatch(sitDown(code, selectFirstMode(getState()), isWanted));
    else if (isWanted()) await dispatch(goToTable(session, startOutletRun(), isLedAway));
  };

/** A guest who still sits at a table finds the app there when it starts, or as soon as the server tells. */
export const setDineInSessionOutlet =
  (run: OutletRun): AppThunk<Promise<SessionOutlet | undefined>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    dispatch(startOutletSearch());
    const isLedAway = dispatch(watchUnfinishedOrder());
    try {
      const answer = dispatch(fetchSessions({ isStart: true }));
      const sessions = await waitAtMost(answer);
      if (!sessions) dispatch(goToTableLater(answer, run, isLedAway)).catch(reportFailure);
      const session = sessions?.[0];
      if (!session) return {};
      if (run.isOvertaken()) return { selectedOutLet: session.outlet_table.outlet_id };
      return await dispatch(goToTable(session, run, isLedAway));
    } catch (error) {
      reportFailure(error);
      return {};
    }
  };
