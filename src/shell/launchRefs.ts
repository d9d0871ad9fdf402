import type { ApiResult } from '@/api/client';
import type { COMPLETED, STARTED } from '@/constants/appConstants';
import type { DineInSession } from '@/constants/records/table';
import type { ConnectionState } from '@/platform/connectivity.types';
import type { NotificationPermission, PushMessage } from '@/platform/notifications.types';
import type { LocationPermission, PositionFix } from '@/platform/position.types';

// What is found out at the start, before the first screen and while the stored state is still being read.
// Nobody waits for these: a reader may come before the answer.

export const notificationPermissionRef: { current?: NotificationPermission } = {};

/** The screen that asks for notifications has been shown in this start: once is enough. */
export const isNotificationScreenShownRef = { current: false };

/** What the start knows of the guest's position. Every change replaces the whole record. */
export interface PositionProbe {
  permissionStatus: LocationPermission | '';
  latLong: PositionFix | null;
  isLocationPermissionCheckDone: boolean;
  /** With or without a position. */
  isLocationFetchingDone: boolean;
  isLocationFetchingException?: boolean;
}
/** Before the phone has answered. */
export const emptyProbe: PositionProbe = {
  permissionStatus: '',
  latLong: null,
  isLocationPermissionCheckDone: false,
  isLocationFetchingDone: false,
};
export const locationRef: { current?: PositionProbe } = {};

/** Gives up the search for the position. */
export const watchIdRef: { current?: () => void } = {};

export const initialInternetStatusRef: { current?: ConnectionState } = {};

/** The code of the table whose link opened the app. */
export const fbDeepLinkTable: { current?: string } = {};

/**
 * The table of a link at which the guest does not sit for good yet: it is being looked up, the server was silent, or the
 * outlets that new guests choose would make them leave it.
 */
export const tableToSeat: { current?: string } = {};

/** A link or a message that the guest has tapped outside the app. */
export interface Tapped {
  url?: string;
  message?: PushMessage;
}
/** What brought the guest back to an app that has started anew for it. */
export const tappedRef: { current?: Tapped } = {};

/** What the server says of the guest's open sessions, also while it is still to come: read once, then cleared. */
export const usersDineInSession: { current?: Promise<ApiResult<{ sessions?: DineInSession[] }>> } = {};

/** Empty until the app has looked for an update of its code; true once a start with connection is about to. */
export const CodePushCheckingStatus: { current?: true | typeof STARTED | typeof COMPLETED } = {};
