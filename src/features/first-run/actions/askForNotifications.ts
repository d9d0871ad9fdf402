import { notificationListeners as listenForMessages } from '@/engage/actions/push';
import { notifications } from '@/platform/notifications';
import { notificationPermissionRef } from '@/shell/launchRefs';
import { setHasNotificationPermission } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';
import { areNotificationsAllowed } from '../rules/areNotificationsAllowed';

/**
 * Asks for the notification permission, unless the guest has already answered. If the request fails, notifications
 * count as refused.
 */
export const askForNotifications = (): AppThunk<Promise<void>> => async (dispatch) => {
  const wasAllowed = areNotificationsAllowed(notificationPermissionRef.current);
  const permission = await notifications.requestPermission().catch(() => undefined);
  if (permission) notificationPermissionRef.current = permission;
  dispatch(setHasNotificationPermission(areNotificationsAllowed(permission)));
  // Without listeners, the app would miss messages until its next launch.
  if (areNotificationsAllowed(permission) && !wasAllowed) void listenForMessages();
};
