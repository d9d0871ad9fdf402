import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import { endOutletSearch, isOvertaken, type OutletRun, startOutletSearch } from '@/features/outlets/actions/outletRuns';
import { selectTableDetail } from '@/store/slices/applicationState';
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

/** Asks a second time for a table whose first request was lost: the guest would have to scan their own table again. */
const askAgain =
  (qrData: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(refreshTable({ qrData }))) await dispatch(showDineInMenu(DINE_IN_MODE));
  };

/** A guest who still sits at a table finds the app there when it starts. */
export const setDineInSessionOutlet =
  (run: OutletRun): AppThunk<Promise<SessionOutlet | undefined>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    dispatch(startOutletSearch());
    try {
      const [session] = (await dispatch(fetchSessions({ isStart: true }))) ?? [];
      if (!session) return {};
      if (isOvertaken(run)) {
        dispatch(endOutletSearch());
        return { selectedOutLet: session.outlet_table.outlet_id };
      }
      const { code, outlet_id } = session.outlet_table;
      if (code) await dispatch(refreshTable({ qrData: code }));
      const { outlet, menuLoaded } = await dispatch(
        fetchOutletDetail({ outletId: outlet_id, isSetNearestOutlet: true, run }),
      );
      if (code && menuLoaded && !selectTableDetail(getState())) void dispatch(askAgain(code));
      return outlet ? { selectedOutLet: outlet_id, menuLoaded } : {};
    } catch (error) {
      report('setDineInSessionOutlet', error);
      return {};
    }
  };
