import { orderedRuns } from '@/api/orderedRuns';
import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** The result of switching to another outlet. The menu may still be loading. */
export interface OutletChange {
  /** Missing if no outlet was found. Some actions only return `menuLoaded`. */
  outlet?: Outlet;
  /**
   * Resolves to true once the menu has loaded, or to false if that fails. Missing if no outlet was selected, or if a
   * later change came first.
   */
  menuLoaded?: Promise<boolean>;
}

/**
 * Several things can switch the outlet at the same time, for example the search at launch and the guest's own choice.
 * Each switch takes a run when it begins, and claims it before selecting an outlet. After that, a slow response to an
 * earlier switch can't replace the outlet. If a switch fails, it doesn't claim its run, so earlier ones still apply.
 */
const startRun = orderedRuns();
export type OutletRun = ReturnType<typeof startRun>;

/** The run for the last visit's outlet. It is the first run, so any switch to another outlet replaces this one. */
export const lastVisitRun = startRun();

let hasStarted = false;
let chosenPlace: { place: LatLong; run: OutletRun } | undefined;

export const startOutletRun = () => {
  hasStarted = true;
  return startRun();
};

/** For a reload of the selected outlet. It doesn't overtake earlier searches, so they can still change the outlet. */
export const startReloadRun = (): OutletRun => {
  const { isOvertaken } = startOutletRun();
  return { isOvertaken, claim: () => !isOvertaken() };
};

export const hasOutletRunStarted = () => hasStarted;

/** Like `startOutletRun`, but cancels earlier changes, because their outlets may be far from the chosen place. */
export const startOutletRunNear = (place: LatLong) => {
  const run = startOutletRun();
  run.claim();
  chosenPlace = { place, run };
  return run;
};

/** Returns the place that the guest has chosen, until an outlet is found for it or selected in another way. */
export const placeAwaitingOutlet = (state: RootState) => {
  const hasOutlet = Boolean(selectOutletId(state)) || chosenPlace?.run.isOvertaken();
  return hasOutlet ? undefined : chosenPlace?.place;
};

/**
 * Returns true if the guest should stay at the selected outlet. The last visit's outlet only counts as chosen once it
 * has a menu.
 */
export const isOutletChosen = (state: RootState) =>
  Boolean(selectOutletId(state)) && (lastVisitRun.isOvertaken() || Boolean(selectMenu(state)));

/** Makes the screens show that the app is looking for an outlet. */
export const startOutletSearch = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_START'));
};

/** Ends the loading state. An overtaken search doesn't have to call this, because the later change does. */
export const endOutletSearch = () => actionDispatcher('FETCH_OUTLET_LIST_COMPLETE');
