import type { LatLong } from '@/constants/records/address';
import { setDineInSessionOutlet } from '@/features/dine-in/actions/setDineInSessionOutlet';
import { isAllowed } from '@/features/first-run/rules/isAllowed';
import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { storeFix } from '@/features/location/actions/storePoint';
import { startPosition, waitForStartPosition } from '@/features/location/actions/waitForStartPosition';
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
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchHomeScreenApis } from './fetchHomeScreenApis';
import { goToOutletNear } from './goToOutletNear';
import { openNearest, openNearestLater } from './openNearest';
import { isOutletChosen, type OutletChange, type OutletRun, placeWithoutOutlet, startOutletRun } from './outletRuns';
import { setDeepLinkOutlet } from './setDeepLinkOutlet';

/** Whether the chosen outlet has its menu. It need not where the guest has moved on to another one. */
const hasMenu = async (choice: OutletChange | Promise<OutletChange>) => (await choice).menuLoaded ?? false;

const notificationScreen = 'ios-notification-permission';

/** Asks guests who get no notifications whether they want some, once the first run is behind them. Tells if it does. */
const offerNotifications =
  (location_permission_status?: string): AppThunk<boolean> =>
  (_, getState) => {
    if (!selectIsFirstRunOver(getState()) || isAllowed(notificationPermissionRef.current)) return false;
    const wasShown = isNotificationScreenShownRef.current;
    if (wasShown && !isInFront(notificationScreen)) return false;
    // Where it is in front already, it only learns the permission.
    whenNavigatorReady(() => navigationRef.navigate(notificationScreen, { location_permission_status }));
    return true;
  };

/** A table that leads nowhere leaves the choice as it is without one. */
const openTable =
  (tableCode: string, run: OutletRun): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const change = await dispatch(setDeepLinkOutlet({ tableCode, run }));
    return hasMenu(change ?? dispatch(chooseOutlet(run)));
  };

/** Takes over what the phone has told, and tells whether that is a position. One that is late is not off. */
const notePosition =
  ({ permissionStatus, latLong, isLocationFetchingDone }: PositionProbe, before: LatLong | null): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isGranted = permissionStatus === 'granted';
    if (selectHasLocationPermission(getState()) !== undefined) dispatch(setHasLocationPermission(isGranted));
    if (isGranted && isLocationFetchingDone) dispatch(setHasLocationServiceOff(!latLong));
    if (isGranted && latLong) dispatch(storeFix(latLong, before));
    return isGranted && latLong !== null;
  };

/**
 * The outlet nearest to the phone. If the phone doesn't tell, the guest may say where to deliver. While it still looks for
 * its position, who has been here before goes on where they were.
 */
const chooseByPosition =
  (run: OutletRun, before: LatLong | null): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const search = waitForStartPosition();
    const isLate = !(await waitAtMost(search));
    const probe = startPosition();
    const isFound = dispatch(notePosition(probe, before));
    // That screen asks for the place itself when the permission is missing.
    const isAskedThere = dispatch(offerNotifications(probe.permissionStatus)) && probe.permissionStatus !== 'granted';
    if (run.isOvertaken()) return {};

    if (isLate && selectSelectedOutlet(getState())) {
      const isFoundLater = search.then((answer) => dispatch(notePosition(answer, before)));
      return { menuLoaded: hasMenu(dispatch(openNearestLater(run, isFoundLater))) };
    }
    if (!isFound && selectIsFirstRunOver(getState()) && !isAskedThere) dispatch(askWhereToDeliver());
    return { menuLoaded: hasMenu(dispatch(openNearest(run))) };
  };

const chooseOutlet =
  (run: OutletRun): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const tableCode = fbDeepLinkTable.current;
    if (tableCode) {
      dispatch(offerNotifications());
      return { menuLoaded: dispatch(openTable(tableCode, run)) };
    }
    const before = selectUserLatLong(getState());
    const session = selectIsLoggedIn(getState()) ? await dispatch(setDineInSessionOutlet(run)) : undefined;
    if (session?.selectedOutLet) {
      dispatch(offerNotifications());
      return { menuLoaded: session.menuLoaded };
    }
    if (selectOutletCount(getState()) <= 1) {
      dispatch(offerNotifications());
      return { menuLoaded: hasMenu(dispatch(openNearest(run))) };
    }
    return dispatch(chooseByPosition(run, before));
  };

/**
 * The outlet that the app starts with: that of the table whose link opened it, else that of the guest's open session,
 * else the only one, else the nearest. Resolves when this is decided. Asked again, by a reconnect or the guest, it stays
 * with the outlet where the guest is now and loads what is missing there.
 */
export const checkLocationPermissionStatusAndFetchOutletList =
  (): AppThunk<Promise<OutletChange>> => async (dispatch, getState) => {
    // The guest has named a place, and the server has not answered yet: nothing else will do.
    const place = placeWithoutOutlet(getState());
    if (place) return { menuLoaded: hasMenu(dispatch(goToOutletNear(place))) };
    return isOutletChosen(getState()) && selectIsFirstRunOver(getState())
      ? { menuLoaded: dispatch(fetchHomeScreenApis()) }
      : dispatch(chooseOutlet(startOutletRun()));
  };
