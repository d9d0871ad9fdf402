import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { handleNotificationPermission } from '@/engage/push';
import { appState } from '@/platform/appState';
import type { NotificationPermission } from '@/platform/notifications.types';
import { system } from '@/platform/system';
import { isNotificationScreenShownRef, notificationPermissionRef } from '@/shell/launchRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setHasNotificationPermission } from '@/store/setters/application';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { askForNotifications } from '../actions/askForNotifications';
import { trackIntroScreenNavigation } from '../actions/trackIntroScreenNavigation';
import { areNotificationsAllowed } from '../rules/areNotificationsAllowed';

/** Android guests were already asked on the language screen. */
const canAsk = (permission: NotificationPermission | undefined) => system === 'ios' && permission === 'notDetermined';

/**
 * Asks for the notification permission if the guest was never asked, and calls `onContinue` once as soon as there is
 * nothing left to decide. Returns what the screen should show: nothing yet, the "Continue" button or the dialog.
 */
export const useNotificationStep = (onContinue: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isFirstRunOver = useAppSelector(selectIsFirstRunOver);
  const [permission, setPermission] = useState(notificationPermissionRef.current);
  const [isAsking, setIsAsking] = useState(canAsk(permission));
  /** True once the screen has continued by itself, or the guest has left it. */
  const hasContinued = useRef(false);

  const updatePermission = useEffectEvent((current: NotificationPermission) => {
    if (areNotificationsAllowed(current)) dispatch(setHasNotificationPermission(true));
    if (!hasContinued.current) setIsAsking(canAsk(current));
    setPermission(current);
  });
  useEffect(() => {
    isNotificationScreenShownRef.current = true;
    const checkPermission = () => void handleNotificationPermission().then(updatePermission, () => undefined);
    if (!notificationPermissionRef.current) checkPermission();
    return appState.listen((state) => {
      if (state === 'active') checkPermission();
    });
  }, []);

  const ask = async () => {
    await dispatch(askForNotifications());
    const step = { screenName: 'notificationScreen', isRegistrationComplete: isFirstRunOver } as const;
    trackIntroScreenNavigation(step);
    setPermission(notificationPermissionRef.current);
    setIsAsking(false);
    onContinue();
  };
  const start = useEffectEvent(() => {
    hasContinued.current = true;
    if (isAsking) void ask();
    else onContinue();
  });
  useEffect(() => {
    // Don't continue automatically if the guest comes back to this screen, even if they have allowed notifications
    // since.
    if (!isFocused && !isAsking) hasContinued.current = true;
    if (isFocused && !hasContinued.current && (isAsking || areNotificationsAllowed(permission))) start();
  }, [isFocused, isAsking, permission]);

  if (isAsking) return 'nothing';
  return areNotificationsAllowed(permission) ? 'continue button' : 'dialog';
};
