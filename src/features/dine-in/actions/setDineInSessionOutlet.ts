import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import type { DineInSession, OutletTable } from '@/constants/records/table';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import {
  endOutletSearch,
  isOvertaken,
  type OutletRun,
  startOutletRun,
  startOutletSearch,
} from '@/features/outlets/actions/outletRuns';
import { watchForOrder } from '@/features/outlets/actions/watchForOrder';
import { soon } from '@/shell/soon';
import { selectIsLoggedIn } from '@/store/slices/userState';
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

/** Asks once more for a table whose request was lost: the guest would have to scan their own table again. */
const sitDownLater =
  (answer: Promise<OutletTable | null>, qrData: string, run: OutletRun): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isWanted = () => !isOvertaken(run);
    const table = (await answer) ?? (await dispatch(refreshTable({ qrData, isWanted })));
    if (table) await dispatch(showDineInMenu(DINE_IN_MODE));
  };

const goToTable =
  (
    { outlet_table: { code, outlet_id } }: DineInSession,
    run: OutletRun,
    isWanted?: () => boolean,
  ): AppThunk<Promise<SessionOutlet>> =>
  async (dispatch) => {
    const answer = code ? dispatch(refreshTable({ qrData: code, isWanted })) : undefined;
    const table = answer && (await soon(answer));
    const { outlet, menuLoaded } = await dispatch(
      fetchOutletDetail({ outletId: outlet_id, isSetNearestOutlet: true, run, isWanted }),
    );
    if (answer && !table && menuLoaded) dispatch(sitDownLater(answer, code, run)).catch(reportFailure);
    return outlet ? { selectedOutLet: outlet_id, menuLoaded } : {};
  };

/**
 * Nobody waits long for the answer. Who has begun to order elsewhere by the time it comes stays there. Else their table
 * also goes before the nearest outlet, which may be known even later.
 */
const goToTableLater =
  (answer: Promise<DineInSession[] | undefined>, run: OutletRun): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const hasBegunToOrder = dispatch(watchForOrder());
    const isWanted = () => !hasBegunToOrder();
    const [session] = (await answer) ?? [];
    if (session && !isOvertaken(run) && isWanted()) await dispatch(goToTable(session, startOutletRun(), isWanted));
  };

/** A guest who still sits at a table finds the app there when it starts, or as soon as the server tells. */
export const setDineInSessionOutlet =
  (run: OutletRun): AppThunk<Promise<SessionOutlet | undefined>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    dispatch(startOutletSearch());
    try {
      const answer = dispatch(fetchSessions({ isStart: true }));
      const sessions = await soon(answer);
      if (!sessions) dispatch(goToTableLater(answer, run)).catch(reportFailure);
      const session = sessions?.[0];
      if (!session) return {};
      if (!isOvertaken(run)) return await dispatch(goToTable(session, run));
      dispatch(endOutletSearch());
      return { selectedOutLet: session.outlet_table.outlet_id };
    } catch (error) {
      reportFailure(error);
      return {};
    }
  };
