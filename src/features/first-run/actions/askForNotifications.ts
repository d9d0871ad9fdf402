import { notificationListeners } from '@/engage/push';
import { notifications } from '@/platform/notifications';
import { notificationPermissionRef } from '@/shell/launchRefs';
import { setHasNotificationPermission } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';
import { isAllowed } from '../rules/isAllowed';

/** Shows the phone's own question, unless the guest has answered it before. One that fails counts as refused. */
export const askForNotifications = (): AppThunk<Promise<void>> => async (dispatch) => {
  const wasAllowed = isAllowed(notificationPermissionRef.current);
  const permission = await notifications.requestPermission().catch(() => undefined);
  if (permission) notificationPermissionRef.current = permission;
  dispatch(setHasNotificationPermission(isAllowed(permission)));
  // Without these, messages would stay unseen until the next start.
  if (isAllowed(permission) && !wasAllowed) void notificationListeners();
};
