import { untilAnswered } from '@/api/untilAnswered';
import type { Outlet } from '@/constants/records/outlet';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import type { OutletChange, OutletRun } from './outletRuns';
import { refreshOutlet } from './refreshOutlet';
import { setNearestStore } from './setNearestStore';

const untilKnown = untilAnswered();

/** Opens the outlet where the guest was last as it was then: nobody waits to hear how things are there today. */
export const openHeldOutlet =
  (held: Outlet, choice: { run: OutletRun; isDineInActive?: boolean }): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const change = dispatch(setNearestStore({ ...choice, outletList: [held], isSetNearestOutlet: true }));
    const isWanted = () => selectOutletId(getState()) === held.outlet_id;
    // It may have closed since, or given up an ordering mode.
    if (change.menuLoaded) void untilKnown(() => dispatch(refreshOutlet(held.outlet_id)), { isWanted });
    return change;
  };
