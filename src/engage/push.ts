import { SPLASH_BACKGROUND_COLOUR } from '@/constants/buildSettings';
import { onFCMTokenRefresh } from '@/features/account/actions/onFCMTokenRefresh';
import { areNotificationsAllowed } from '@/features/first-run/rules/areNotificationsAllowed';
import { showOrderRatingModal } from '@/features/orders/actions/showOrderRatingModal';
import { keyValueStore } from '@/platform/keyValueStore';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/notifications.types';
import { notificationPermissionRef, tapBeforeRestartRef } from '@/shell/launchRefs';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { currentPageKey, handleNavigationLink } from './handleNavigationLink';
import { mustRestartAfterAbsence, restartAndOpen } from './restart';

const ignore = () => undefined;

/** Call `current` to remove the listener. Does nothing if there is none yet. */
export const onMessageListener: { current: () => void } = { current: ignore };
export const notificationOpenedListener: { current: () => void } = { current: ignore };
export const fcmTokenRefreshListener: { current: () => void } = { current: ignore };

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

/** Parses the params of the route to open. Throws if they aren't JSON. Ignores anything but an object with entries. */
const readParams = (param: string | undefined) => {
  const value: unknown = param ? JSON.parse(param) : undefined;
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isRecord && Object.keys(value).length > 0 ? value : undefined;
};

/** Storage key for the last opened message's id. The push service may return that message again after a restart. */
const openedMessageKey = 'openedMessage';

/** Opens the screen that a tapped message names. See `handleNavigationLink` for `pageKey`. */
export const handleNavigation = async (message: PushMessage | null, pageKey: string | null = currentPageKey()) => {
  notifications.clear().catch(ignore);
  if (!message) return;
  if (message.id) keyValueStore.write(openedMessageKey, message.id).catch(ignore);
  try {
    const { link, param } = message.data ?? {};
    const params = readParams(param);
    void store.dispatch(showOrderRatingModal());
    await handleNavigationLink(link || 'home', params, pageKey);
  } catch {
    // Ignore messages that can't be read.
  }
};

/** False until the launch is ready to open a message. */
let canOpenMessages = false;
/** The last message that the guest tapped while `canOpenMessages` was false. */
let earlyMessage: PushMessage | undefined;

/** Called when the guest taps a message. This can include the tap that launched the app. */
export const onNotificationOpened = (message: PushMessage) => {
  if (mustRestartAfterAbsence()) void restartAndOpen({ message });
  else if (canOpenMessages) void handleNavigation(message);
  else if (selectIsFirstRunOver(store.getState())) earlyMessage = message;
};

/** Opens the message that launched the app, or one that the guest has tapped since, if there is any. */
export const isOpenedByNotification = async () => {
  canOpenMessages = true;
  const launched = await notifications.launchNotification().catch(ignore);
  const message = tapBeforeRestartRef.current?.message ?? earlyMessage ?? launched;
  if (!message) return;
  const isOpened = message.id && message.id === (await keyValueStore.read(openedMessageKey).catch(ignore));
  if (!isOpened) await handleNavigation(message, null);
};

export const handleNotificationPermission = async () => {
  const permission = await notifications.permission();
  notificationPermissionRef.current = permission;
  return permission;
};

/** Listens for push messages. Resolves to false if the guest doesn't allow them. Can be called again. */
export const notificationListeners = async () => {
  if (!areNotificationsAllowed(await handleNotificationPermission().catch(ignore))) return false;
  onMessageListener.current();
  notificationOpenedListener.current();
  onMessageListener.current = notifications.onMessage(createLocalNotifiction);
  notificationOpenedListener.current = notifications.onOpened(onNotificationOpened);
  return true;
};

/** Starts to listen if the guest has allowed messages in the phone's settings since the last attempt. */
export const retryNotificationListeners = () => {
  if (onMessageListener.current === ignore) void notificationListeners();
};

export const onFcmTokenRefreshListener = () => {
  fcmTokenRefreshListener.current = notifications.onTokenRefresh(
    (token) => void store.dispatch(onFCMTokenRefresh(token)),
  );
};
