import { orderedRuns } from '@/api/orderedRuns';
import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { tableToSeat } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectIsFirstRunOver, selectMenu, selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** What a change of outlet resolves to once the outlet is selected. */
export interface OutletChange {
  /** Missing when the server gave none. */
  outlet?: Outlet;
  /** Tells whether the outlet's menu is in. Missing when a later change came first. */
  menuLoaded?: Promise<boolean>;
}

/**
 * Changes of outlet overlap: the choice at the start, a pick, a table, a reconnect. Each takes a run when it is asked for. So
 * a slow answer never takes back what was chosen since, and one that fails does not stop those before it.
 */
const startRun = orderedRuns();
export type OutletRun = ReturnType<typeof startRun>;

/** The outlet of the last visit gives way to whatever this one brings. */
export const lastVisit = startRun();

let isSearched = false;
let named: { place: LatLong; run: OutletRun } | undefined;

export const startOutletRun = () => {
  isSearched = true;
  return startRun();
};

/** Whether the app has begun to look for an outlet since the start. */
export const isOutletSearched = () => isSearched;

/** Who chooses an outlet by themselves no longer waits for the table of a link. New guests can't but choose one. */
export const giveUpLink = (): AppThunk => (_, getState) => {
  if (selectIsFirstRunOver(getState())) tableToSeat.current = undefined;
};

/** Like `startOutletRun`, and stops what was asked for before: it would put an outlet far away in front of the guest. */
export const startRunFor = (place: LatLong) => {
  const run = startOutletRun();
  run.claim();
  named = { place, run };
  return run;
};

/** The place that the guest has named, as long as no outlet has been found for it or chosen since. */
export const placeWithoutOutlet = (state: RootState) =>
  selectOutletId(state) || named?.run.isOvertaken() ? undefined : named?.place;

/** Whether the guest stays where the app is. At the outlet of the last visit they do once they see its menu. */
export const isOutletChosen = (state: RootState) =>
  !placeWithoutOutlet(state) && (lastVisit.isOvertaken() || Boolean(selectMenu(state)));

/** The screens wait for an outlet. */
export const startOutletSearch = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_START'));
};

/** The screens stop waiting. Whoever selects an outlet or stays calls it, so an overtaken search doesn't have to. */
export const endOutletSearch = () => actionDispatcher('FETCH_OUTLET_LIST_COMPLETE');
