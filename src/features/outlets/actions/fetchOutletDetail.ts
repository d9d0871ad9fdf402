import { isSilence } from '@/api/answers';
import { report } from '@/api/report';
import { goOnAsking } from '@/api/untilAnswered';
import { DINE_IN_MODE } from '@/constants/appConstants';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { selectHasTableBill } from '@/features/orders/selectors/selectHasTableBill';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import {
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { requestOutlet } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { openHeldOutlet } from './openHeldOutlet';
import { type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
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
    if (!table || isSameId(outletIdOfTable(table), outletId)) await dispatch(handleErrorWhilefetchingTableOutlet());
  };

/** Whether the guest gets to their table by what is known of the outlet. Home leads away from a pause, but from no bill. */
const isTableOpen = (state: RootState) => {
  const dineIn = selectOrderingModeTabs(state)[DINE_IN_MODE];
  const isPaused = !dineIn?.isEnabled || !dineIn.isAvailable;
  return dineIn && !dineIn.isStatic && (!isPaused || selectHasTableBill(state));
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
    if (!run.isOvertaken()) dispatch(startOutletSearch());
    const ask = () => requestOutlet(id);
    const here = held && isSameId(id, held.outlet_id) ? held : undefined;
    // Who is there already goes on with what is known of it: soon, unless a pause of the last visit may be over.
    const answer =
      here && isTableOpen(getState())
        ? waitAtMost(ask())
        : goOnAsking(ask, { isWanted: () => !run.isOvertaken(), patience: requiredTimeout });
    const reply = await (here ? waitAtMost(answer, requiredTimeout) : answer);
    if (here && (!reply || isSilence(reply))) return dispatch(openHeldOutlet(here, { isDineInActive: true, run }));
    if (!reply?.data?.outlets) report('fetchOutletDetailError', reply);
    // Who is at that outlet already is led nowhere, whichever of its tables they sit at.
    const isThere = isSameId(id, selectOutletId(getState()));
    const outlet = isThere || isWanted() ? reply?.data?.outlets : undefined;
    if (!outlet && !run.isOvertaken()) await dispatch(leaveTableOf(id));
    const outletList = outlet && [outlet];
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet, isDineInActive: true, run }));
  };
