import type { Outlet } from '@/constants/records/outlet';
import type { AppThunk } from '@/store/thunk';
import type { OutletChange, OutletRun } from './outletRuns';
import { refreshOutletUntilAnswered } from './refreshOutlet';
import { setNearestStore } from './setNearestStore';

/** Opens the outlet where the guest was last as it was then: nobody waits to hear how things are there today. */
export const openHeldOutlet =
  (held: Outlet, choice: { run: OutletRun; isDineInActive?: boolean }): AppThunk<OutletChange> =>
  (dispatch) => {
    const change = dispatch(setNearestStore({ ...choice, outletList: [held], isSetNearestOutlet: true }));
    // It may have closed since, or given up an ordering mode.
    if (change.menuLoaded) void dispatch(refreshOutletUntilAnswered(held.outlet_id));
    return change;
  };
