import { orderedRuns } from '@/api/orderedRuns';
import type { LatLong } from '@/constants/records/address';
import type { Outlet } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/**
 * Several things can select an outlet at the same time, for example the search at launch and the guest's own choice.
 * Each of them is a run, and the latest run that finds an outlet wins, even if an earlier one finishes after it:
 *
 *     const run = startOutletRun();
 *     const outlet = await findOutlet();
 *     if (!outlet || run.isOvertaken()) return;
 *     run.overtakeEarlier();
 *     select(outlet);
 */
export interface OutletRun {
  /** Returns true if a later run has selected an outlet. This run must not replace it. */
  isOvertaken: () => boolean;
  /** Call this when selecting an outlet, so that earlier runs can't replace it. */
  overtakeEarlier: () => void;
}

/** What a run has changed. */
export interface OutletChange {
  /** The outlet that was found, even if a later run has selected another one. */
  outlet?: Outlet;
  /** Resolves to true once the menu has loaded, or to false if that fails. Missing if the run selected no outlet. */
  menuLoaded?: Promise<boolean>;
}

export const noChange: OutletChange = {};

const startNumberedRun = orderedRuns();
const startRun = (): OutletRun => {
  const { isOvertaken, claim } = startNumberedRun();
  return { isOvertaken, overtakeEarlier: claim };
};

/** The run for the last visit's outlet. It is the first run, so every other one can replace that outlet. */
export const lastVisitRun = startRun();

let hasStarted = false;
export const hasOutletRunStarted = () => hasStarted;

export const startOutletRun = () => {
  hasStarted = true;
  return startRun();
};

/** For a reload of the selected outlet. It doesn't overtake earlier runs, so they can still select another one. */
export const startReloadRun = (): OutletRun => ({ ...startOutletRun(), overtakeEarlier: () => undefined });

let chosenPlace: { place: LatLong; run: OutletRun } | undefined;

/** Overtakes earlier runs at once, because their outlets may be far from the place that the guest has chosen. */
export const startOutletRunNear = (place: LatLong) => {
  const run = startOutletRun();
  run.overtakeEarlier();
  chosenPlace = { place, run };
  return run;
};

/** Returns the place that the guest has chosen, until an outlet is found for it or selected in another way. */
export const placeAwaitingOutlet = (state: RootState) => {
  if (selectOutletId(state) || chosenPlace?.run.isOvertaken()) return undefined;
  return chosenPlace?.place;
};

/**
 * Returns true if the guest should stay at the selected outlet. The last visit's outlet only counts as chosen once it
 * has a menu.
 */
export const isOutletChosen = (state: RootState) => {
  if (!selectOutletId(state)) return false;
  const isFromThisVisit = lastVisitRun.isOvertaken();
  return isFromThisVisit || Boolean(selectMenu(state));
};

/** Makes the screens show that the app is looking for an outlet. */
export const showOutletSearch = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('FETCH_OUTLET_LIST_START'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_START'));
};

/** Ends the loading state, unless the app is still looking for an outlet near the place that the guest has chosen. */
export const hideOutletSearch = (): AppThunk => (dispatch, getState) => {
  if (!placeAwaitingOutlet(getState())) dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE'));
};
