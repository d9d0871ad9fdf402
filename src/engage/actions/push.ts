import { SPLASH_BACKGROUND_COLOUR } from '@/constants/buildSettings';
import { onFCMTokenRefresh } from '@/features/account/actions/onFCMTokenRefresh';
import { areNotificationsAllowed } from '@/features/first-run/rules/areNotificationsAllowed';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/notifications.types';
import { notificationPermissionRef } from '@/shell/launchRefs';
import { store } from '@/store/store';
import { onNotificationOpened } from './openMessages';

const ignore = () => undefined;

// Calling `current` removes the listener, or does nothing if there isn't one.
const onMessageListener: { current: () => void } = { current: ignore };
const notificationOpenedListener: { current: () => void } = { current: ignore };
const fcmTokenRefreshListener: { current: () => void } = { current: ignore };

const channelId = 'in-app-notification';

export const createNotificationChannel = () => {
  notifications.createChannel({ id: channelId, name: 'in-app-notificationl' }).catch(ignore);
};

/** Shows a push message while the app is open, because the phone doesn't do that itself. */
const createLocalNotifiction = ({ notification = {}, data = {} }: PushMessage) => {
  const { title = '', body, android } = notification;
  const { icon, link, param } = data;
  // Messages without visible content are meant only for the app.
  if (!title && !body && !icon) return;
  const color = android?.color || SPLASH_BACKGROUND_COLOUR;
  notifications.show({ channelId, title, body, color, icon, data: { link, param, image: icon } }).catch(ignore);
};

export const handleNotificationPermission = async () => {
  const permission = await notifications.permission();
  notificationPermissionRef.current = permission;
  return permission;
};

const stopListening = () => {
  onMessageListener.current();
  notificationOpenedListener.current();
};

export const removePushListeners = () => {
  stopListening();
  fcmTokenRefreshListener.current();
};

/** Starts to listen for push messages. Resolves to false if the guest doesn't allow them. */
export const notificationListeners = async () => {
  const permission = await handleNotificationPermission().catch(ignore);
  if (!areNotificationsAllowed(permission)) return false;
  // The app may already be listening, because the screen that asks for permission calls this, too.
  stopListening();
  onMessageListener.current = notifications.onMessage(createLocalNotifiction);
  notificationOpenedListener.current = notifications.onOpened(onNotificationOpened);
  return true;
};

/** Starts to listen if the guest has allowed messages in the phone's settings since the last attempt. */
export const retryNotificationListeners = () => {
  const isListening = onMessageListener.current !== ignore;
  if (!isListening) void notificationListeners();
};

export const onFcmTokenRefreshListener = () => {
  fcmTokenRefreshListener.current = notifications.onTokenRefresh(
    (token) => void store.dispatch(onFCMTokenRefresh(token)),
  );
};
