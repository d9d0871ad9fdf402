import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { type OutletSearch, searchOutlets } from './fetchOutLet';
import { requestOutlets } from './fetchOutLetList';
import { openHeldOutlet } from './openHeldOutlet';
import { endOutletSearch, isOutletChosen, lastVisit, type OutletChange, type OutletRun } from './outletRuns';
import { setNearestStore } from './setNearestStore';
import { type WouldLoseOrder, watchUnfinishedOrder } from './watchUnfinishedOrder';

/** Who is at the nearest outlet already, or has begun something at another one, goes on there undisturbed. */
const goThereLater =
  (search: OutletSearch, run: OutletRun, isLedAway: WouldLoseOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    const nearest = outletList?.[0];
    if (!nearest) return;
    const isStaying = nearest.outlet_id === selectOutletId(getState()) || isLedAway(nearest.outlet_id);
    if (!isStaying) dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept: true, run }));
    else if (run.claim()) dispatch(applyOutletChanges(nearest));
  };

const goOnMeanwhile =
  (search: OutletSearch, run: OutletRun, isLedAway: WouldLoseOrder): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    void dispatch(goThereLater(search, run, isLedAway));
    const last = selectSelectedOutlet(getState());
    if (last && !isOutletChosen(getState())) return dispatch(openHeldOutlet(last, { run: lastVisit }));
    dispatch(endOutletSearch());
    return {};
  };

/** The phone is still looking for its position. `isFound` resolves once the guest's point is known, or won't be. */
export const openNearestLater =
  (run: OutletRun, isFound: Promise<boolean>): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const search = async () => {
      if (!(await isFound)) return undefined;
      const { data } = await requestOutlets({ limit: 1, userLatLong: selectUserLatLong(getState()) });
      return data?.outlets;
    };
    return dispatch(goOnMeanwhile(search(), run, dispatch(watchUnfinishedOrder())));
  };

/**
 * Moves the app to the outlet nearest to the guest. Nobody waits long for it: who has been here before goes on at the
 * outlet of their last visit, and stays there with what they have begun.
 */
export const openNearest =
  (run: OutletRun, watch?: WouldLoseOrder): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const isLedAway = watch ?? dispatch(watchUnfinishedOrder());
    const last = selectSelectedOutlet(getState());
    const userLatLong = selectUserLatLong(getState());
    const search = dispatch(searchOutlets({ limit: 1, userLatLong }));
    const outletList = await (last ? waitAtMost(search) : search);
    const nearest = outletList?.[0];
    if (!last || (nearest && !isLedAway(nearest.outlet_id))) {
      const isModeKept = isOutletChosen(getState());
      return dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept, run }));
    }
    return dispatch(goOnMeanwhile(search, run, isLedAway));
  };
