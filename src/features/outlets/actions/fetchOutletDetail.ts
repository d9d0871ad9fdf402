import { isSilence } from '@/api/answers';
import { report } from '@/api/report';
import { retryOnSilence } from '@/api/untilAnswered';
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
const isTableOpen = (state: RootState) => {
  const dineIn = selectOrderingModeTabs(state)[DINE_IN_MODE];
  const isPaused = !dineIn?.isEnabled || !dineIn.isAvailable;
  return dineIn && !dineIn.isStatic && (!isPaused || selectHasTableBill(state));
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
    const query = () => queryOutlet(id);
    const here = selected && isSameId(id, selected.outlet_id) ? selected : undefined;
    // If the outlet is already selected, the guest can go on with its known data after a short wait. Wait longer if
    // home wouldn't show their table with that data, because dine-in may be available again by now.
    const answer =
      here && isTableOpen(getState())
        ? waitAtMost(query())
        : retryOnSilence(query, { isWanted: () => !run.isOvertaken(), timeout: requiredTimeout });
    const reply = await (here ? waitAtMost(answer, requiredTimeout) : answer);
    if (here && (!reply || isSilence(reply))) return dispatch(openCachedOutlet(here, { isDineInActive: true, run }));
    if (!reply?.data?.outlets) report('fetchOutletDetailError', reply);
    // `isWanted` only matters if the outlet would change, not if the guest has moved to another of its tables.
    const isThere = isSameId(id, selectOutletId(getState()));
    const outlet = isThere || isWanted() ? reply?.data?.outlets : undefined;
    if (!outlet && !run.isOvertaken()) await dispatch(leaveTableOf(id));
    const outletList = outlet && [outlet];
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet, isDineInActive: true, run }));
  };
