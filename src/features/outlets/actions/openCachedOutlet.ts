import type { Outlet } from '@/constants/records/outlet';
import type { AppThunk } from '@/store/thunk';
import type { OutletChange, OutletRun } from './outletRuns';
import { refreshOutletUntilAnswered } from './refreshOutlet';
import { setNearestStore } from './setNearestStore';

/** Selects an outlet with the data that the phone already has, so that the guest doesn't wait for the server. */
export const openCachedOutlet =
  (outlet: Outlet, choice: { run: OutletRun; isDineInActive?: boolean }): AppThunk<OutletChange> =>
  (dispatch) => {
    const change = dispatch(setNearestStore({ ...choice, outletList: [outlet], isSetNearestOutlet: true }));
    // The outlet's hours and ordering modes may have changed since its data was loaded.
    if (change.menuLoaded) void dispatch(refreshOutletUntilAnswered(outlet.outlet_id));
    return change;
  };
