import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { Outlet } from '@/constants/records/outlet';
import { soon } from '@/shell/soon';
import { selectOutletId, selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { searchOutlets } from './fetchOutLet';
import { followOutlet } from './followOutlet';
import {
  claimOutlet,
  endOutletSearch,
  isOutletChosen,
  lastVisit,
  type OutletChange,
  type OutletRun,
} from './outletRuns';
import { setNearestStore } from './setNearestStore';
import { type IsLedAway, watchForOrder } from './watchForOrder';

/** It may have closed since the guest was there, or given up an ordering mode. */
const refreshOutlet =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { data } = await appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId));
    if (data?.outlets) dispatch(followOutlet(data.outlets));
  };

/** The guest has chosen their ordering mode at this start, or sits at a table. Else it is chosen anew. */
const selectIsModeKept = (state: RootState) => isOutletChosen(state) || selectTableDetail(state) !== null;

const openLast =
  (last: Outlet): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const isModeKept = selectIsModeKept(getState());
    const change = dispatch(
      setNearestStore({ outletList: [last], isSetNearestOutlet: true, isModeKept, run: lastVisit }),
    );
    if (change.menuLoaded) void dispatch(refreshOutlet(last.outlet_id));
    return change;
  };

/** Who is at the nearest outlet already, or has begun something at another one, goes on there undisturbed. */
const goThereLater =
  (search: Promise<Outlet[] | null | undefined>, run: OutletRun, isLedAway: IsLedAway): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    const nearest = outletList?.[0];
    if (!nearest) return;
    const isStaying = nearest.outlet_id === selectOutletId(getState()) || isLedAway(nearest.outlet_id);
    if (!isStaying) dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept: true, run }));
    else if (claimOutlet(run)) dispatch(followOutlet(nearest));
  };

/**
 * Moves the app to the outlet nearest to the guest. Nobody waits long for it: who has been here before goes on at the
 * outlet of their last visit, and stays there with what they have begun.
 */
export const openNearest =
  (run: OutletRun, watch?: IsLedAway): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const isLedAway = watch ?? dispatch(watchForOrder());
    const last = selectSelectedOutlet(getState());
    const userLatLong = selectUserLatLong(getState());
    const search = dispatch(searchOutlets({ limit: 1, userLatLong }));
    const outletList = await (last ? soon(search) : search);
    const nearest = outletList?.[0];
    if (!last || (nearest && !isLedAway(nearest.outlet_id))) {
      const isModeKept = selectIsModeKept(getState());
      return dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept, run }));
    }

    void dispatch(goThereLater(search, run, isLedAway));
    if (!isOutletChosen(getState())) return dispatch(openLast(last));
    dispatch(endOutletSearch());
    return {};
  };
