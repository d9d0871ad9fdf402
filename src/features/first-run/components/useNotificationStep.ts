import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { handleNotificationPermission } from '@/engage/actions/push';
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
  /** True until the guest has answered the phone's permission dialog. */
  const [isAsking, setIsAsking] = useState(canAsk(permission));
  /**
   * True once the screen has moved on by itself or the guest has left it. If they come back, they have to press a
   * button to continue.
   */
  const needsPress = useRef(false);

  const updatePermission = useEffectEvent((current: NotificationPermission) => {
    if (areNotificationsAllowed(current)) dispatch(setHasNotificationPermission(true));
    if (!needsPress.current) setIsAsking(canAsk(current));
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
    trackIntroScreenNavigation({ screenName: 'notificationScreen', isRegistrationComplete: isFirstRunOver });
    setPermission(notificationPermissionRef.current);
    setIsAsking(false);
    onContinue();
  };
  const continueAutomatically = useEffectEvent(() => {
    if (!isFocused) {
      // If the guest hasn't been asked yet, ask when they come back.
      needsPress.current = !isAsking;
    } else if (isAsking) {
      needsPress.current = true;
      void ask();
    } else if (areNotificationsAllowed(permission)) {
      needsPress.current = true;
      onContinue();
    }
  });
  useEffect(() => {
    if (!needsPress.current) continueAutomatically();
  }, [isFocused, isAsking, permission]);

  if (isAsking) return 'nothing';
  return areNotificationsAllowed(permission) ? 'continue button' : 'dialog';
};
