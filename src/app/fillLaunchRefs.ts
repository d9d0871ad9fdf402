import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import { readTableCode } from '@/engage/rules/readLink';
import { appLinks } from '@/platform/appLinks';
import { appState } from '@/platform/appState';
import { connectivity } from '@/platform/connectivity';
import { notifications } from '@/platform/notifications';
import { position } from '@/platform/position';
import {
  emptyProbe,
  fbDeepLinkTable,
  initialInternetStatusRef,
  locationRef,
  notificationPermissionRef,
  type PositionProbe,
  usersDineInSession,
  watchIdRef,
} from '@/shell/launchRefs';
import { persistor, store } from '@/store/store';

const getNotificationPermission = async () => {
  notificationPermissionRef.current = await notifications.permission();
  return notificationPermissionRef.current;
};

/** Reads the table from the launch link, because the choice of the first outlet depends on it. */
const getInitialDeepLink = () => {
  try {
    fbDeepLinkTable.current = readTableCode(appLinks.launchUrl());
  } catch (error) {
    report('getInitialFBDeepLink', error);
  }
};

const updateProbe = (changes: Partial<PositionProbe>): PositionProbe => {
  const probe = { ...(locationRef.current ?? emptyProbe), ...changes };
  locationRef.current = probe;
  return probe;
};

const getCurrentLatLong = () =>
  new Promise<PositionProbe>((resolve) => {
    watchIdRef.current = position.watch(
      { isAccurate: false, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'never' },
      (latLong) => resolve(updateProbe({ latLong, isLocationFetchingDone: true })),
      () => resolve(updateProbe({ latLong: null, isLocationFetchingDone: true, isLocationFetchingException: true })),
    );
  });

/** Finds the guest's position if the app already has permission. Never asks for it. */
const fetchUsersCurrentLatLong = async (): Promise<PositionProbe> => {
  locationRef.current = emptyProbe;
  try {
    const permissionStatus = await position.permission();
    updateProbe({ permissionStatus, isLocationPermissionCheckDone: true });
    if (permissionStatus === 'granted') return await getCurrentLatLong();
    return updateProbe({ latLong: null, isLocationFetchingDone: true });
  } catch {
    return updateProbe({
      permissionStatus: 'denied',
      isLocationPermissionCheckDone: true,
      isLocationFetchingDone: true,
      isLocationFetchingException: true,
    });
  }
};

const fetchUsersInitialInternetStatus = async () => {
  initialInternetStatusRef.current = await connectivity.current();
};

/** Asks the server for the guest's open table sessions. Waits for the stored state, because it contains the login. */
const getUsersDineInSession = async () => {
  await persistor.whenReady();
  if (!store.getState().userState.authToken) return;
  const request = appGetRequest(ApiEndpoints.check_user_has_session());
  usersDineInSession.current = request;
  // If this fails, the request is repeated when the outlet is chosen.
  if (!(await request).success) usersDineInSession.current = undefined;
};

const ignore = () => undefined;

/** Collects what the first screen depends on. */
const fill = () => {
  getNotificationPermission().catch(ignore);
  getInitialDeepLink();
  void fetchUsersCurrentLatLong();
  fetchUsersInitialInternetStatus().catch(ignore);
  getUsersDineInSession().catch(ignore);
};

/** True until the root that the refs were filled for has mounted. */
let isFilledEarly = false;

/**
 * Call this when the code starts, so that the phone can answer while the app is still loading. Does nothing in the
 * background, because a push message may have started the code long before the guest opens the app.
 */
export const fillLaunchRefsEarly = () => {
  if (appState.current() === 'background') return;
  isFilledEarly = true;
  fill();
};

/** Call this when the root mounts. Does nothing if the refs have been filled for this launch. */
export const fillLaunchRefs = () => {
  if (!isFilledEarly) fill();
  isFilledEarly = false;
};
