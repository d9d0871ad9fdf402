import { isSilence } from '@/api/answers';
import { report } from '@/api/report';
import { retryOnSilence } from '@/api/retryOnSilence';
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
import { queryOutlet } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { openCachedOutlet } from './openCachedOutlet';
import { type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Options {
  /** Defaults to the selected outlet. */
  outletId?: number;
  isSetNearestOutlet?: boolean;
  run?: OutletRun;
  /** Checked before the outlet changes, because the guest may have begun an order at the current one. */
  isWanted?: () => boolean;
}

/** Takes the guest off their table, unless they have moved to one at another outlet. */
const leaveTableOf =
  (outletId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const table = selectTableDetail(getState());
    if (!table || isSameId(outletIdOfTable(table), outletId)) await dispatch(handleErrorWhilefetchingTableOutlet());
  };

/**
 * Returns true if home would show the guest's table with the settings that are already known. While dine-in is paused,
 * home switches to another mode, unless the table has a bill.
 */
const canShowTable = (state: RootState) => {
  const dineIn = selectOrderingModeTabs(state)[DINE_IN_MODE];
  const isPaused = !dineIn?.isEnabled || !dineIn.isAvailable;
  return dineIn && !dineIn.isStatic && (!isPaused || selectHasTableBill(state));
};

/**
 * Guests who are already at the outlet can go on with its known data after a short wait. If home wouldn't show their
 * table with that data, the wait is longer, because dine-in may be available again by now.
 */
const queryTableOutlet = (id: number, run: OutletRun, state: RootState) => {
  const isThere = isSameId(id, selectOutletId(state));
  if (isThere && canShowTable(state)) return waitAtMost(queryOutlet(id));
  const isWanted = () => !run.isOvertaken();
  const answer = retryOnSilence(() => queryOutlet(id), { isWanted, timeout: requiredTimeout });
  return isThere ? waitAtMost(answer, requiredTimeout) : answer;
};

/** Selects the outlet of the guest's table. If that fails, the guest leaves the table. */
export const fetchOutletDetail =
  ({ outletId, isSetNearestOutlet, run = startOutletRun(), isWanted = () => true }: Options = {}): AppThunk<
    Promise<OutletChange>
  > =>
  async (dispatch, getState) => {
    const selected = selectSelectedOutlet(getState());
    const id = outletId ?? selected?.outlet_id;
    if (!id) return {};
    if (!run.isOvertaken()) dispatch(startOutletSearch());
    const cached = isSameId(id, selected?.outlet_id) ? selected : null;
    const reply = await queryTableOutlet(id, run, getState());
    if (cached && (!reply || isSilence(reply))) {
      return dispatch(openCachedOutlet(cached, { isDineInActive: true, run }));
    }

    const outlet = reply?.data?.outlets;
    if (!outlet) report('fetchOutletDetailError', reply);
    // `isWanted` only matters if the outlet would change, not if the guest has moved to another of its tables.
    const isStillWanted = isSameId(id, selectOutletId(getState())) || isWanted();
    const outletList = outlet && isStillWanted ? [outlet] : undefined;
    if (!outletList && !run.isOvertaken()) await dispatch(leaveTableOf(id));
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet, isDineInActive: true, run }));
  };
