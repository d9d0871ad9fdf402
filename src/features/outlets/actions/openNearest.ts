import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { type OutletSearch, searchOutlets } from './fetchOutLet';
import { openCachedOutlet } from './openCachedOutlet';
import {
  hideOutletSearch,
  isOutletChosen,
  lastVisitRun,
  noChange,
  type OutletChange,
  type OutletRun,
} from './outletRuns';
import { setNearestStore } from './setNearestStore';
import { type CanMoveTo, watchUnfinishedOrder } from './watchUnfinishedOrder';

/** Lets the guest continue at their outlet. At launch, this is the last visit's outlet, which has no menu yet. */
const continueAtOutlet =
  (run: OutletRun): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const outlet = selectSelectedOutlet(getState());
    if (outlet && !isOutletChosen(getState())) return dispatch(openCachedOutlet(outlet, { run }));
    run.overtakeEarlier();
    dispatch(hideOutletSearch());
    return noChange;
  };

/** Moves the guest to the nearest outlet once it is found, unless that would interrupt what they have begun by then. */
const moveOnceFound =
  (search: OutletSearch, run: OutletRun, canMoveTo: CanMoveTo): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    const nearest = outletList?.[0];
    if (!nearest) return;
    const isThere = nearest.outlet_id === selectOutletId(getState());
    if (!isThere && canMoveTo(nearest.outlet_id)) {
      // The guest may have chosen their ordering mode during the search.
      const doNotUpdateSelectedOrderingMode = true;
      dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, doNotUpdateSelectedOrderingMode, run }));
    } else if (!run.isOvertaken()) {
      // The guest stays, so earlier searches mustn't move them either.
      run.overtakeEarlier();
      if (isThere) dispatch(applyOutletChanges(nearest));
    }
  };

/** Lets a returning guest continue at their outlet while the search for the nearest one is still running. */
export const continueDuringSearch =
  (search: OutletSearch, run: OutletRun, canMoveTo: CanMoveTo): AppThunk<OutletChange> =>
  (dispatch) => {
    void dispatch(moveOnceFound(search, run, canMoveTo));
    // Don't pass `run`, because searches that started before it must still be able to replace this outlet.
    return dispatch(continueAtOutlet(lastVisitRun));
  };

/**
 * Selects the outlet nearest to the guest. Returning guests don't wait long for it, and stay at their last outlet if
 * they have begun an order there. Pass `earlierCheck` if they could already begin one before this call.
 */
export const openNearest =
  (run: OutletRun, earlierCheck?: CanMoveTo): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const canMoveTo = earlierCheck ?? dispatch(watchUnfinishedOrder());
    const hasOutlet = Boolean(selectSelectedOutlet(getState()));
    const search = dispatch(searchOutlets({ limit: 1, userLatLong: selectUserLatLong(getState()) }));
    const outletList = await (hasOutlet ? waitAtMost(search) : search);
    const nearest = outletList?.[0];

    const isLateOrFailed = hasOutlet && !nearest;
    if (isLateOrFailed) return dispatch(continueDuringSearch(search, run, canMoveTo));
    const hasBegunOrder = hasOutlet && !canMoveTo(nearest?.outlet_id);
    if (hasBegunOrder) return dispatch(continueAtOutlet(run));
    // At launch, only the last visit's outlet keeps its ordering mode. Any other outlet starts with its first one.
    const doNotUpdateSelectedOrderingMode = isOutletChosen(getState());
    return dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, doNotUpdateSelectedOrderingMode, run }));
  };
