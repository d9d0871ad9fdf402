import type { ApiResult } from '@/api/results';
import type { COMPLETED, STARTED } from '@/constants/appConstants';
import type { DineInSession } from '@/constants/records/table';
import type { ConnectionState } from '@/platform/connectivity.types';
import type { NotificationPermission, PushMessage } from '@/platform/notifications.types';
import type { LocationPermission, PositionFix } from '@/platform/position.types';

// What the app finds out at launch. An empty ref means that there is no value, or none yet.

export const notificationPermissionRef: { current?: NotificationPermission } = {};

/** True once the notification screen has appeared. Returning guests see it at most once per launch. */
export const isNotificationScreenShownRef = { current: false };

/**
 * What the app knows about the phone's position, either from the search at launch or from a later one that the guest
 * has started. Each change replaces the whole record.
 */
export interface PositionProbe {
  permissionStatus: LocationPermission | '';
  latLong: PositionFix | null;
  isLocationPermissionCheckDone: boolean;
  /** Also true if the position could not be found. */
  isLocationFetchingDone: boolean;
  isLocationFetchingException?: boolean;
}
export const emptyProbe: PositionProbe = {
  permissionStatus: '',
  latLong: null,
  isLocationPermissionCheckDone: false,
  isLocationFetchingDone: false,
};
export const locationRef: { current?: PositionProbe } = {};

/** Ends the search for the position early. */
export const watchIdRef: { current?: () => void } = {};

/** The phone's connection. Read at launch, then replaced whenever it changes. */
export const initialInternetStatusRef: { current?: ConnectionState } = {};

/**
 * True if nothing was loaded at launch, because the phone was offline or hadn't reported its connection yet. False
 * again once the missing data has been loaded.
 */
export const hasStartedOfflineRef = { current: false };

/** Code of the table whose link opened the app. Cleared as soon as the app starts to load the table. */
export const fbDeepLinkTable: { current?: string } = {};

/**
 * Code of a table from a link that the app may have to open again later, because the server hasn't answered yet, or
 * because a new guest still has to choose an outlet, which takes them away from the table.
 */
export const pendingLinkTable: { current?: string } = {};

/** A link or a push message that the guest has tapped outside the app. */
export interface Tapped {
  url?: string;
  message?: PushMessage;
}
/** What the guest tapped to return to the app, if the app restarted because they had been away for a long time. */
export const tapBeforeRestartRef: { current?: Tapped } = {};

/** The request for the guest's open table sessions. Used once, then cleared. */
export const usersDineInSession: { current?: Promise<ApiResult<{ sessions?: DineInSession[] }>> } = {};

/** State of the latest check for a code update. `true` means that the launch is about to start the first one. */
export const CodePushCheckingStatus: { current?: true | typeof STARTED | typeof COMPLETED } = {};
