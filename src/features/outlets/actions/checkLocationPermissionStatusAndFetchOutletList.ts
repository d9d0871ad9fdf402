import type { LatLong } from '@/constants/records/address';
import { setDineInSessionOutlet } from '@/features/dine-in/actions/setDineInSessionOutlet';
import { areNotificationsAllowed } from '@/features/first-run/rules/areNotificationsAllowed';
import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { applyPositionFix } from '@/features/location/actions/setGuestPoint';
import { getLaunchPosition, waitForLaunchPosition } from '@/features/location/actions/waitForLaunchPosition';
import {
  fbDeepLinkTable,
  isNotificationScreenShownRef,
  notificationPermissionRef,
  type PositionProbe,
} from '@/shell/launchRefs';
import { isInFront, navigationRef, whenNavigatorReady } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { selectIsFirstRunOver, selectOutletCount, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectHasLocationPermission, selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchHomeScreenApis } from './fetchHomeScreenApis';
import { goToOutletNear } from './goToOutletNear';
import { openNearest, openNearestOnceLocated } from './openNearest';
import { isOutletChosen, type OutletChange, type OutletRun, placeAwaitingOutlet, startOutletRun } from './outletRuns';
import { setDeepLinkOutlet } from './setDeepLinkOutlet';

/** Lets the launch go on while the outlet is still being chosen. `menuLoaded` then covers the choice, too. */
const inBackground = (change: OutletChange | Promise<OutletChange>): OutletChange => ({
  menuLoaded: Promise.resolve(change).then(({ menuLoaded }) => menuLoaded ?? false),
});

const notificationScreen = 'ios-notification-permission';

/**
 * Opens the notification screen for returning guests who haven't allowed notifications, but only once per launch.
 * Returns true if the screen opens now or is still open.
 */
const offerNotifications =
  (location_permission_status?: string): AppThunk<boolean> =>
  (_, getState) => {
    if (!selectIsFirstRunOver(getState()) || areNotificationsAllowed(notificationPermissionRef.current)) return false;
    const wasShown = isNotificationScreenShownRef.current;
    if (wasShown && !isInFront(notificationScreen)) return false;
    // If the screen is already open, this only updates its parameter.
    whenNavigatorReady(() => navigationRef.navigate(notificationScreen, { location_permission_status }));
    return true;
  };

/**
 * Opens the table of a link. If the table or its outlet can't be loaded, chooses an outlet as if there were no link.
 */
const openLinkTable =
  (tableCode: string, run: OutletRun): AppThunk<Promise<OutletChange>> =>
  async (dispatch) =>
    (await dispatch(setDeepLinkOutlet({ tableCode, run }))) ?? dispatch(chooseOutlet(run));

/**
 * Stores the phone's position and permission. Returns true if there is a position. Location services only count as
 * switched off if the search has ended without one.
 */
const storePosition =
  (
    { permissionStatus, latLong, isLocationFetchingDone }: PositionProbe,
    pointBefore: LatLong | null,
  ): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isGranted = permissionStatus === 'granted';
    if (selectHasLocationPermission(getState()) !== undefined) dispatch(setHasLocationPermission(isGranted));
    if (isGranted && isLocationFetchingDone) dispatch(setHasLocationServiceOff(!latLong));
    if (isGranted && latLong) dispatch(applyPositionFix(latLong, pointBefore));
    return isGranted && latLong !== null;
  };

/**
 * Selects the outlet nearest to the phone. If the position is unavailable, also asks where to deliver. If it is only
 * late, returning guests continue at their last outlet in the meantime.
 */
const chooseByPosition =
  (run: OutletRun, pointBefore: LatLong | null): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const search = waitForLaunchPosition();
    const isLate = !(await waitAtMost(search));
    const probe = getLaunchPosition();
    const isFound = dispatch(storePosition(probe, pointBefore));
    const isNotificationScreenOpen = dispatch(offerNotifications(probe.permissionStatus));
    if (run.isOvertaken()) return {};

    if (isLate && selectSelectedOutlet(getState())) {
      const isFoundLater = search.then((answer) => dispatch(storePosition(answer, pointBefore)));
      return inBackground(dispatch(openNearestOnceLocated(run, isFoundLater)));
    }
    // Without the location permission, the notification screen asks where to deliver when the guest leaves it.
    const isAskedLater = isNotificationScreenOpen && probe.permissionStatus !== 'granted';
    if (!isFound && !isAskedLater && selectIsFirstRunOver(getState())) dispatch(askWhereToDeliver());
    return inBackground(dispatch(openNearest(run)));
  };

/** Resolves to `undefined` if the choice depends on the phone's position. */
const chooseWithoutPosition =
  (run: OutletRun): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch, getState) => {
    const tableCode = fbDeepLinkTable.current;
    if (tableCode) return inBackground(dispatch(openLinkTable(tableCode, run)));
    const session = await dispatch(setDineInSessionOutlet(run));
    if (session?.selectedOutLet) return { menuLoaded: session.menuLoaded };
    if (selectOutletCount(getState()) > 1) return undefined;
    return run.isOvertaken() ? {} : inBackground(dispatch(openNearest(run)));
  };

const chooseOutlet =
  (run: OutletRun): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const pointBefore = selectUserLatLong(getState());
    const change = await dispatch(chooseWithoutPosition(run));
    if (!change) return dispatch(chooseByPosition(run, pointBefore));
    dispatch(offerNotifications());
    return change;
  };

/**
 * Chooses the outlet to start with. A table whose link opened the app comes first, then the table of the guest's open
 * session, then the nearest outlet. If an outlet has already been chosen, for example after a reconnect, only loads its
 * data again.
 */
export const checkLocationPermissionStatusAndFetchOutletList =
  (): AppThunk<Promise<OutletChange>> => async (dispatch, getState) => {
    // If the outlet near the place that the guest has chosen hasn't been found yet, search again.
    const place = placeAwaitingOutlet(getState());
    if (place) return inBackground(dispatch(goToOutletNear(place)));
    return isOutletChosen(getState()) && selectIsFirstRunOver(getState())
      ? { menuLoaded: dispatch(fetchHomeScreenApis()) }
      : dispatch(chooseOutlet(startOutletRun()));
  };
