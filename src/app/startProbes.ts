import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import { readTableCode } from '@/engage/links/readLink';
import { appLinks } from '@/platform/appLinks';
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

/** A link on a table opened the app: the outlet choice wants to know the table before anything else. */
const getInitialDeepLink = () => {
  try {
    fbDeepLinkTable.current = readTableCode(appLinks.launchUrl());
  } catch (error) {
    report('getInitialFBDeepLink', error);
  }
};

const note = (changes: Partial<PositionProbe>): PositionProbe => {
  const probe = { ...(locationRef.current ?? emptyProbe), ...changes };
  locationRef.current = probe;
  return probe;
};

const getCurrentLatLong = () =>
  new Promise<PositionProbe>((resolve) => {
    watchIdRef.current = position.watch(
      { isAccurate: false, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'never' },
      (latLong) => resolve(note({ latLong, isLocationFetchingDone: true })),
      () => resolve(note({ latLong: null, isLocationFetchingDone: true, isLocationFetchingException: true })),
    );
  });

/** Where the phone is, if the guest has allowed that before. It never asks. */
const fetchUsersCurrentLatLong = async (): Promise<PositionProbe> => {
  locationRef.current = emptyProbe;
  try {
    const permissionStatus = await position.permission();
    note({ permissionStatus, isLocationPermissionCheckDone: true });
    if (permissionStatus === 'granted') return await getCurrentLatLong();
    return note({ latLong: null, isLocationFetchingDone: true });
  } catch {
    return note({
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

/** Whether the guest still sits at a table. Asked once all stored state is in: before, server and language may be others. */
const getUsersDineInSession = async () => {
  await persistor.whenReady();
  if (!store.getState().userState.authToken) return;
  const answer = appGetRequest(ApiEndpoints.check_user_has_session());
  usersDineInSession.current = answer;
  // Without a connection the outlet is chosen later, and asks by itself.
  if (!(await answer).success) usersDineInSession.current = undefined;
};

const ignore = () => undefined;

let askedAt = 0;

/**
 * Asks the phone what the first screen depends on, while the stored state is still being read. It is called again when
 * the app appears: on Android a message starts the code without a window, and those answers are old by then.
 */
export const startProbes = () => {
  if (Date.now() - askedAt < 5000) return;
  askedAt = Date.now();
  getNotificationPermission().catch(ignore);
  getInitialDeepLink();
  void fetchUsersCurrentLatLong();
  fetchUsersInitialInternetStatus().catch(ignore);
  getUsersDineInSession().catch(ignore);
};
