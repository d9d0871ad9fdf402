import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { tableToSeat } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectIsFirstRunOver, selectMenu } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** What a change of outlet resolves to once the outlet is selected. */
export interface OutletChange {
  /** Missing when the server gave none. */
  outlet?: Outlet;
  /** Tells whether the outlet's menu is in. Missing when a later change came first. */
  menuLoaded?: Promise<boolean>;
}

export type OutletRun = number;

/** The outlet of the last visit gives way to whatever this one brings. */
export const lastVisit: OutletRun = 0;

let lastStarted = lastVisit;
let lastWritten = lastVisit;
/** The place that the guest has named, until an outlet has been found for it. */
let awaited: { run: OutletRun; place: LatLong } | undefined;

/**
 * Changes of outlet overlap: the choice at the start, a pick, a table, a reconnect. Each takes a number when it is asked
 * for, and writes unless a later one has written. So a slow answer never takes back what was chosen since, and one that
 * fails does not stop those before it.
 */
export const startOutletRun = (): OutletRun => ++lastStarted;

/** Whether the app has begun to look for an outlet since the start. */
export const isOutletSearched = () => lastStarted > 0;

/** Who chooses an outlet by themselves no longer waits for the table of a link. New guests can't but choose one. */
export const giveUpLink = (): AppThunk => (_, getState) => {
  if (selectIsFirstRunOver(getState())) tableToSeat.current = undefined;
};

export const isOvertaken = (run: OutletRun) => run < Math.max(lastWritten, awaited?.run ?? 0);

/** Like `startOutletRun`, and holds off what was asked for before: it would put an outlet far away in front of the guest. */
export const startRunFor = (place: LatLong): OutletRun => {
  awaited = { run: startOutletRun(), place };
  return awaited.run;
};

export const placeWithoutOutlet = () => awaited?.place;

/** To be asked right before the outlet is written. */
export const claimOutlet = (run: OutletRun) => {
  if (isOvertaken(run)) return false;
  lastWritten = run;
  awaited = undefined;
  return true;
};

/** Whether the guest stays where the app is. At the outlet of the last visit they do once they see its menu. */
export const isOutletChosen = (state: RootState) => !awaited && (lastWritten > lastVisit || Boolean(selectMenu(state)));

/** The screens wait for an outlet. */
export const startOutletSearch = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_START'));
};

/** Nothing comes of a search that is overtaken: the screens stop waiting for it. */
export const endOutletSearch = () => actionDispatcher('FETCH_OUTLET_LIST_COMPLETE');
