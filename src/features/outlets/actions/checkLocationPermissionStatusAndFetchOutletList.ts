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
import {
  selectIsFirstRunOver,
  selectOutletCount,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { selectHasLocationPermission, selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchHomeScreenApis } from './fetchHomeScreenApis';
import type { OutletSearch } from './fetchOutLet';
import { queryOutlets } from './fetchOutLetList';
import { goToOutletNear } from './goToOutletNear';
import { continueDuringSearch, openNearest } from './openNearest';
import {
  isOutletChosen,
  noChange,
  type OutletChange,
  type OutletRun,
  placeAwaitingOutlet,
  startOutletRun,
} from './outletRuns';
import { setDeepLinkOutlet } from './setDeepLinkOutlet';
import { watchUnfinishedOrder } from './watchUnfinishedOrder';

// If a link to a table has opened the app, the app starts with the outlet of that table. Otherwise, it starts where the
// guest has an open session at a table. Without a session, it selects the only outlet or the one nearest to the phone.

/**
 * Lets the launch continue while the outlet is still being chosen. `menuLoaded` then waits for the choice, too, and
 * resolves to false if no outlet is selected.
 */
const inBackground = (choice: OutletChange | Promise<OutletChange>): OutletChange => ({
  menuLoaded: Promise.resolve(choice).then(({ menuLoaded }) => menuLoaded ?? false),
});

const notificationScreen = 'ios-notification-permission';

/**
 * Opens the notification screen for returning guests who haven't allowed notifications, but only once per launch. If
 * they haven't granted access to their location, that screen asks where to deliver when they leave it, and this returns
 * true.
 */
const offerNotifications =
  (locationPermission?: string): AppThunk<boolean> =>
  (_, getState) => {
    if (!selectIsFirstRunOver(getState()) || areNotificationsAllowed(notificationPermissionRef.current)) return false;
    const wasShown = isNotificationScreenShownRef.current;
    if (wasShown && !isInFront(notificationScreen)) return false;
    // If the screen is already open, this only updates its parameter.
    whenNavigatorReady(() =>
      navigationRef.navigate(notificationScreen, { location_permission_status: locationPermission }),
    );
    return locationPermission !== 'granted';
  };

const hasPosition = ({ permissionStatus, latLong }: PositionProbe) =>
  permissionStatus === 'granted' && latLong !== null;

/**
 * Stores the phone's position and permission. `pointBefore` is the guest's location at the start of the search. If they
 * have chosen another location since, the phone's position doesn't replace it.
 */
const storePosition =
  (probe: PositionProbe, pointBefore: LatLong | null): AppThunk =>
  (dispatch, getState) => {
    const isGranted = probe.permissionStatus === 'granted';
    // The permission stays `undefined` until the app has asked for it.
    const wasAsked = selectHasLocationPermission(getState()) !== undefined;
    if (wasAsked) dispatch(setHasLocationPermission(isGranted));
    // While the search is running, a missing position doesn't mean that location services are switched off.
    if (isGranted && probe.isLocationFetchingDone) dispatch(setHasLocationServiceOff(!probe.latLong));
    if (hasPosition(probe)) dispatch(applyPositionFix(probe.latLong, pointBefore));
  };

/** Looks for the nearest outlet as soon as the phone knows its position. Resolves to `undefined` if it never does. */
const searchOnceLocated =
  (positionSearch: Promise<PositionProbe>, pointBefore: LatLong | null): AppThunk<OutletSearch> =>
  async (dispatch, getState) => {
    const probe = await positionSearch;
    dispatch(storePosition(probe, pointBefore));
    if (!hasPosition(probe)) return undefined;
    const { data } = await queryOutlets({ limit: 1, userLatLong: selectUserLatLong(getState()) });
    return data?.outlets;
  };

/** Selects the outlet nearest to the phone. If the position is unavailable, also asks where to deliver. */
const chooseByPosition =
  (run: OutletRun, pointBefore: LatLong | null): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const positionSearch = waitForLaunchPosition();
    const isLate = !(await waitAtMost(positionSearch));
    const probe = getLaunchPosition();
    dispatch(storePosition(probe, pointBefore));
    const willBeAsked = dispatch(offerNotifications(probe.permissionStatus));
    if (run.isOvertaken()) return noChange;

    if (isLate && selectSelectedOutlet(getState())) {
      const search = dispatch(searchOnceLocated(positionSearch, pointBefore));
      return inBackground(dispatch(continueDuringSearch(search, run, dispatch(watchUnfinishedOrder()))));
    }
    const isReturning = selectIsFirstRunOver(getState());
    if (isReturning && !hasPosition(probe) && !willBeAsked) dispatch(askWhereToDeliver());
    return inBackground(dispatch(openNearest(run)));
  };

/**
 * Opens the table from a link. If the table or its outlet can't be loaded, chooses an outlet as if there were no link.
 */
const openLinkTable =
  (tableCode: string, run: OutletRun): AppThunk<Promise<OutletChange>> =>
  async (dispatch) => {
    const change = await dispatch(setDeepLinkOutlet({ tableCode, run }));
    return change ?? dispatch(chooseOutlet(run));
  };

const chooseOutlet =
  (run: OutletRun): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const pointBefore = selectUserLatLong(getState());
    const tableCode = fbDeepLinkTable.current;
    if (tableCode) {
      dispatch(offerNotifications());
      return inBackground(dispatch(openLinkTable(tableCode, run)));
    }
    const session = await dispatch(setDineInSessionOutlet(run));
    if (session?.selectedOutLet) {
      dispatch(offerNotifications());
      return { menuLoaded: session.menuLoaded };
    }
    const hasOneOutlet = selectOutletCount(getState()) <= 1;
    if (!hasOneOutlet) return dispatch(chooseByPosition(run, pointBefore));
    dispatch(offerNotifications());
    // The guest may have chosen where to order while their session was loading.
    return run.isOvertaken() ? noChange : inBackground(dispatch(openNearest(run)));
  };

/**
 * Chooses the outlet to start with. If the guest already has one, for example after a reconnect, only loads its data
 * again.
 */
export const checkLocationPermissionStatusAndFetchOutletList =
  (): AppThunk<Promise<OutletChange>> => async (dispatch, getState) => {
    // If the outlet near the place that the guest has chosen hasn't been found yet, search again.
    const place = placeAwaitingOutlet(getState());
    if (place) return inBackground(dispatch(goToOutletNear(place)));
    const isReload = isOutletChosen(getState()) && selectIsFirstRunOver(getState());
    if (isReload) return { menuLoaded: dispatch(fetchHomeScreenApis()) };
    // The guest may have tapped a link to a table whose outlet hasn't been selected yet.
    const table = selectTableDetail(getState());
    if (table?.isDeeplinkTable) fbDeepLinkTable.current = table.code;
    return dispatch(chooseOutlet(startOutletRun()));
  };
