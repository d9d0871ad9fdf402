import { SPLASH_BACKGROUND_COLOUR } from '@/constants/buildSettings';
import { onFCMTokenRefresh } from '@/features/account/actions/onFCMTokenRefresh';
import { isAllowed } from '@/features/first-run/rules/isAllowed';
import { showOrderRatingModal } from '@/features/orders/actions/showOrderRatingModal';
import { keyValueStore } from '@/platform/keyValueStore';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/notifications.types';
import { notificationPermissionRef, tappedRef } from '@/shell/launchRefs';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { handleNavigationLink, currentPageKey } from './handleNavigationLink';
import { isStartDue, startAnewWith } from './startAnew';

const ignore = () => undefined;

/** Each ends its listener; before there is one they do nothing. */
export const onMessageListener: { current: () => void } = { current: ignore };
export const notificationOpenedListener: { current: () => void } = { current: ignore };
export const fcmTokenRefreshListener: { current: () => void } = { current: ignore };

const channelId = 'in-app-notification';

export const createNotificationChannel = () => {
  notifications.createChannel({ id: channelId, name: 'in-app-notificationl' }).catch(ignore);
};

/** The phone shows nothing by itself while the app is in front. */
const createLocalNotifiction = ({ notification = {}, data = {} }: PushMessage) => {
  const { title = '', body, android } = notification;
  const { icon, link, param } = data;
  // A message without anything to see is meant for the app alone.
  if (!title && !body && !icon) return;
  const color = android?.color || SPLASH_BACKGROUND_COLOUR;
  notifications.show({ channelId, title, body, color, icon, data: { link, param, image: icon } }).catch(ignore);
};

/** The params of the route to open: a record with fields, or none. Fails for a text that is no JSON. */
const readParams = (param: string | undefined) => {
  const value: unknown = param ? JSON.parse(param) : undefined;
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isRecord && Object.keys(value).length > 0 ? value : undefined;
};

/** Outlives restarts, at which the push service may hand out the message anew that has opened the app before. */
const openedMessage = 'openedMessage';

/** The guest has tapped a message, in the tray or in the app. `place` is for `handleNavigationLink`. */
export const handleNavigation = async (message: PushMessage | null, place: string | null = currentPageKey()) => {
  notifications.clear().catch(ignore);
  if (!message) return;
  if (message.id) keyValueStore.write(openedMessage, message.id).catch(ignore);
  try {
    const { link, param } = message.data ?? {};
    const params = readParams(param);
    void store.dispatch(showOrderRatingModal());
    await handleNavigationLink(link || 'home', params, place);
  } catch {
    // A message that can't be read leads nowhere.
  }
};

/** Until then there may be no screen yet to go on from: the last tap waits. In the first run it leads nowhere. */
let isLaunchMessageAsked = false;
let tappedEarly: PushMessage | undefined;

/** The guest has tapped a message. The tap that starts the app may be told here as well. */
export const onNotificationOpened = (message: PushMessage) => {
  if (isStartDue()) void startAnewWith({ message });
  else if (isLaunchMessageAsked) void handleNavigation(message);
  else if (selectIsFirstRunOver(store.getState())) tappedEarly = message;
};

/** The message whose tap started the app, or one tapped since, if there is any. */
export const isOpenedByNotification = async () => {
  isLaunchMessageAsked = true;
  const launched = await notifications.launchNotification().catch(ignore);
  const message = tappedRef.current?.message ?? tappedEarly ?? launched;
  if (!message) return;
  const isOpened = message.id && message.id === (await keyValueStore.read(openedMessage).catch(ignore));
  if (!isOpened) await handleNavigation(message, null);
};

export const handleNotificationPermission = async () => {
  const permission = await notifications.permission();
  notificationPermissionRef.current = permission;
  return permission;
};

/** Listens for messages if the guest allows them, and tells whether it does. Asked again, it starts afresh. */
export const notificationListeners = async () => {
  if (!isAllowed(await handleNotificationPermission().catch(ignore))) return false;
  onMessageListener.current();
  notificationOpenedListener.current();
  onMessageListener.current = notifications.onMessage(createLocalNotifiction);
  notificationOpenedListener.current = notifications.onOpened(onNotificationOpened);
  return true;
};

/** The guest may have allowed messages in the phone's settings meanwhile. */
export const listenOnceAllowed = () => {
  if (onMessageListener.current === ignore) void notificationListeners();
};

export const onFcmTokenRefreshListener = () => {
  fcmTokenRefreshListener.current = notifications.onTokenRefresh(
    (token) => void store.dispatch(onFCMTokenRefresh(token)),
  );
};
