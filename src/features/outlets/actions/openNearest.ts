import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { type OutletSearch, searchOutlets } from './fetchOutLet';
import { queryOutlets } from './fetchOutLetList';
import { openCachedOutlet } from './openCachedOutlet';
import { endOutletSearch, isOutletChosen, lastVisitRun, type OutletChange, type OutletRun } from './outletRuns';
import { setNearestStore } from './setNearestStore';
import { watchUnfinishedOrder, type WouldLoseOrder } from './watchUnfinishedOrder';

/** Selects the nearest outlet once it is known, unless that would interrupt what the guest has begun. */
const selectNearestLater =
  (search: OutletSearch, run: OutletRun, wouldLoseOrder: WouldLoseOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    const nearest = outletList?.[0];
    if (!nearest) return;
    const isThere = nearest.outlet_id === selectOutletId(getState());
    if (!isThere && !wouldLoseOrder(nearest.outlet_id)) {
      dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept: true, run }));
      return;
    }
    // The guest stays, so their outlet counts as chosen from now on.
    const isClaimed = run.claim();
    if (isClaimed && isThere) dispatch(applyOutletChanges(nearest));
  };

/**
 * Lets the guest go on at their outlet. They still move to the nearest one if that is found later and they haven't begun
 * anything by then.
 */
const stayForNow =
  (search: OutletSearch, run: OutletRun, wouldLoseOrder: WouldLoseOrder): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    void dispatch(selectNearestLater(search, run, wouldLoseOrder));
    const lastOutlet = selectSelectedOutlet(getState());
    if (lastOutlet && !isOutletChosen(getState())) return dispatch(openCachedOutlet(lastOutlet, { run: lastVisitRun }));
    if (!run.isOvertaken()) dispatch(endOutletSearch());
    return {};
  };

/** Like `openNearest`, but the phone is still looking for its position. `isFound` resolves to false if that fails. */
export const openNearestOnceLocated =
  (run: OutletRun, isFound: Promise<boolean>): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const search = async () => {
      if (!(await isFound)) return undefined;
      const { data } = await queryOutlets({ limit: 1, userLatLong: selectUserLatLong(getState()) });
      return data?.outlets;
    };
    return dispatch(stayForNow(search(), run, dispatch(watchUnfinishedOrder())));
  };

/**
 * Selects the outlet nearest to the guest. If the search takes a long time, returning guests continue at their last
 * outlet. Once they have begun an order there, they stay.
 */
export const openNearest =
  (run: OutletRun, earlierCheck?: WouldLoseOrder): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const wouldLoseOrder = earlierCheck ?? dispatch(watchUnfinishedOrder());
    const lastOutlet = selectSelectedOutlet(getState());
    const search = dispatch(searchOutlets({ limit: 1, userLatLong: selectUserLatLong(getState()) }));
    const outletList = await (lastOutlet ? waitAtMost(search) : search);
    const nearest = outletList?.[0];
    const isStaying = lastOutlet && (!nearest || wouldLoseOrder(nearest.outlet_id));
    if (isStaying) return dispatch(stayForNow(search, run, wouldLoseOrder));
    // At launch, an outlet other than the last one opens in its first ordering mode.
    const isModeKept = isOutletChosen(getState());
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept, run }));
  };
