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
import { isAllowed } from '../rules/isAllowed';

/** On Android the question was asked with the language. */
const canAsk = (permission: NotificationPermission | undefined) => system === 'ios' && permission === 'notDetermined';

/**
 * Shows the phone's own question where it was never asked, and goes on by itself, once, when there is nothing (more) to
 * decide. Tells what the screen has to offer.
 */
export const useNotificationStep = (goOn: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isFirstRunOver = useAppSelector(selectIsFirstRunOver);
  const [permission, setPermission] = useState(notificationPermissionRef.current);
  const [isAsking, setIsAsking] = useState(canAsk(permission));
  const hasStarted = useRef(false);

  const note = useEffectEvent((current: NotificationPermission) => {
    if (isAllowed(current)) dispatch(setHasNotificationPermission(true));
    if (!hasStarted.current) setIsAsking(canAsk(current));
    setPermission(current);
  });
  useEffect(() => {
    isNotificationScreenShownRef.current = true;
    const look = () => void handleNotificationPermission().then(note, () => undefined);
    if (!notificationPermissionRef.current) look();
    return appState.listen((state) => {
      if (state === 'active') look();
    });
  }, []);

  const ask = async () => {
    await dispatch(askForNotifications());
    const step = { screenName: 'notificationScreen', isRegistrationComplete: isFirstRunOver } as const;
    trackIntroScreenNavigation(step);
    setPermission(notificationPermissionRef.current);
    setIsAsking(false);
    goOn();
  };
  const start = useEffectEvent(() => {
    hasStarted.current = true;
    if (isAsking) void ask();
    else goOn();
  });
  useEffect(() => {
    // Who has gone on by a button and comes back wants to be here, whatever they allowed in between.
    if (!isFocused && !isAsking) hasStarted.current = true;
    if (isFocused && !hasStarted.current && (isAsking || isAllowed(permission))) start();
  }, [isFocused, isAsking, permission]);

  return isAsking ? 'nothing' : isAllowed(permission) ? 'wayOn' : 'dialog';
};
