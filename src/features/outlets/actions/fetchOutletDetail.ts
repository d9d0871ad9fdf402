import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import { goOnAsking } from '@/api/untilAnswered';
import type { Outlet } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { outletOfTable } from '@/features/dine-in/rules/outletOfTable';
import { longestPatience, soon } from '@/shell/soon';
import { selectOutletId, selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { openHeldOutlet } from './openHeldOutlet';
import { isOvertaken, type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Options {
  /** None: the selected outlet, fetched anew. */
  outletId?: number;
  isSetNearestOutlet?: boolean;
  run?: OutletRun;
  /** Asked before the app moves: the guest may have begun to order where they are. */
  isWanted?: () => boolean;
}

/** The guest may sit at a table of another outlet by now. */
const leaveTableOf =
  (outletId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const table = selectTableDetail(getState());
    if (!table || isSameId(outletOfTable(table), outletId)) await dispatch(handleErrorWhilefetchingTableOutlet());
  };

/** Moves the app to the outlet of a table or an open session. Without that outlet the guest is at no table. */
export const fetchOutletDetail =
  ({ outletId, isSetNearestOutlet, run = startOutletRun(), isWanted = () => true }: Options = {}): AppThunk<
    Promise<OutletChange>
  > =>
  async (dispatch, getState) => {
    const held = selectSelectedOutlet(getState());
    const id = outletId ?? held?.outlet_id;
    if (!id) return {};
    dispatch(startOutletSearch());
    const ask = () => appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(id));
    const asked = ask();
    if (held && isSameId(id, held.outlet_id)) {
      // Who is there already goes on with what is known of it.
      const told = await soon(asked);
      if (!told || isSilence(told)) return dispatch(openHeldOutlet(held, { isDineInActive: true, run }));
    }
    const reply = await goOnAsking(ask, { isWanted: () => !isOvertaken(run), patience: longestPatience }, asked);
    if (!reply.data?.outlets) report('fetchOutletDetailError', reply);
    // Who is at that outlet already is led nowhere, whichever of its tables they sit at.
    const isThere = isSameId(id, selectOutletId(getState()));
    const outlet = isThere || isWanted() ? reply.data?.outlets : undefined;
    if (!outlet && !isOvertaken(run)) await dispatch(leaveTableOf(id));
    const outletList = outlet && [outlet];
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet, isDineInActive: true, run }));
  };
