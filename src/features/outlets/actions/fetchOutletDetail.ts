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
import { handleErrorWhilefetchingTableOutlet as leaveTable } from './handleErrorWhilefetchingTableOutlet';
import { openCachedOutlet } from './openCachedOutlet';
import { noChange, type OutletChange, type OutletRun, showOutletSearch, startOutletRun } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Options {
  /** Defaults to the selected outlet. */
  outletId?: number;
  /** Makes no difference, because the server returns a single outlet. */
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
    if (!table || isSameId(outletIdOfTable(table), outletId)) await dispatch(leaveTable());
  };

/**
 * Returns true if home would show the guest's table with the settings that are already known. While dine-in is paused,
 * home switches to another mode, unless the table has a bill.
 */
const canShowTable = (state: RootState) => {
  const dineIn = selectOrderingModeTabs(state)[DINE_IN_MODE];
  if (!dineIn || dineIn.isStatic) return false;
  const isPaused = !dineIn.isEnabled || !dineIn.isAvailable;
  return !isPaused || selectHasTableBill(state);
};

/** Retries for a while, because the guest can't order at the table without its outlet. */
const queryWithRetries = (id: number, run: OutletRun) =>
  retryOnSilence(() => queryOutlet(id), { isWanted: () => !run.isOvertaken(), timeout: requiredTimeout });

/**
 * For guests who are already at the outlet. If the server is slow, resolves to `undefined`, and they continue with the
 * known data. Waits longer if home wouldn't show their table with that data, because dine-in may be available again.
 */
const queryKnownOutlet = (id: number, run: OutletRun, state: RootState) =>
  canShowTable(state) ? waitAtMost(queryOutlet(id)) : waitAtMost(queryWithRetries(id, run), requiredTimeout);

/** Selects the outlet of the guest's table. If that fails, the guest leaves the table. */
export const fetchOutletDetail =
  ({ outletId, isSetNearestOutlet, run = startOutletRun(), isWanted = () => true }: Options = {}): AppThunk<
    Promise<OutletChange>
  > =>
  async (dispatch, getState) => {
    const selected = selectSelectedOutlet(getState());
    const id = outletId ?? selected?.outlet_id;
    if (!id) return noChange;
    if (!run.isOvertaken()) dispatch(showOutletSearch());
    const known = isSameId(id, selected?.outlet_id) ? selected : null;
    const reply = await (known ? queryKnownOutlet(id, run, getState()) : queryWithRetries(id, run));
    if (known && (!reply || isSilence(reply))) {
      return dispatch(openCachedOutlet(known, { isDineInActive: true, run }));
    }

    const outlet = reply?.data?.outlets;
    if (!outlet) report('fetchOutletDetailError', reply);
    // `isWanted` only matters if this would change the outlet, not if the guest stays at the current one.
    const isStillWanted = isSameId(id, selectOutletId(getState())) || isWanted();
    const outletList = outlet && isStillWanted ? [outlet] : undefined;
    if (!outletList && !run.isOvertaken()) await dispatch(leaveTableOf(id));
    // Call this even without an outlet, because it also ends the loading state.
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet, isDineInActive: true, run }));
  };
