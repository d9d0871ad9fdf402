import { getInAppMessaging, setMessagesDisplaySuppressed } from '@react-native-firebase/in-app-messaging';
import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging';
import { Image } from 'expo-image';
import * as Local from 'expo-notifications';
import { AndroidImportance, AndroidNotificationVisibility, IosAuthorizationStatus } from 'expo-notifications';
import type { NotificationPermission, Notifications, PushMessage } from './notifications.types';
import { system } from './system';

/** Marks notifications that the app has created itself, because `expo-notifications` also reports push messages. */
const ownPrefix = 'own-';
const isOwn = ({ request }: Local.Notification) => request.identifier.startsWith(ownPrefix);

Local.setNotificationHandler({
  handleNotification: async (notification) => ({
    shouldShowBanner: isOwn(notification),
    shouldShowList: isOwn(notification),
    shouldPlaySound: isOwn(notification),
    shouldSetBadge: false,
  }),
});

const fromPush = ({ messageId, notification, data }: RemoteMessage): PushMessage => ({
  id: messageId,
  notification,
  data,
});
const fromTap = ({ notification }: Local.NotificationResponse): PushMessage => ({
  data: notification.request.content.data,
});

const permissionOf = ({ status, ios }: Local.NotificationPermissionsStatus): NotificationPermission => {
  if (ios?.status === IosAuthorizationStatus.PROVISIONAL) return 'provisional';
  if (status === 'granted') return 'authorized';
  return status === 'denied' ? 'denied' : 'notDetermined';
};

/**
 * Downloads a notification's image, because phones only show local files. Returns `undefined` on iOS, which needs a
 * file extension that cached images don't have.
 */
const localPicture = async (address: string | undefined) => {
  if (!address || system === 'ios') return undefined;
  const isLoaded = await Image.prefetch(address, 'disk').catch(() => false);
  const path = isLoaded ? await Image.getCachePathAsync(address) : null;
  return path ? `file://${path}` : undefined;
};

export const notifications: Notifications = {
  permission: async () => permissionOf(await Local.getPermissionsAsync()),
  requestPermission: async () => permissionOf(await Local.requestPermissionsAsync()),

  token: async () => getToken(getMessaging()),
  onTokenRefresh: (listener) => onTokenRefresh(getMessaging(), listener),
  // These are async because the library throws synchronously if a topic is invalid.
  subscribe: async (topic) => subscribeToTopic(getMessaging(), topic),
  unsubscribe: async (topic) => unsubscribeFromTopic(getMessaging(), topic),

  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(fromPush(message))),
  onOpened: (listener) => onNotificationOpenedApp(getMessaging(), (message) => listener(fromPush(message))),
  onLocalOpened(listener) {
    const subscription = Local.addNotificationResponseReceivedListener((tap) => {
      if (isOwn(tap.notification)) listener(fromTap(tap));
    });
    return () => subscription.remove();
  },
  async launchNotification() {
    const tap = Local.getLastNotificationResponse();
    Local.clearLastNotificationResponse();
    const message = await getInitialNotification(getMessaging());
    if (message) return fromPush(message);
    return tap && isOwn(tap.notification) ? fromTap(tap) : null;
  },

  async createChannel({ id, name }) {
    await Local.setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.HIGH,
      lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
      sound: 'default',
      enableVibrate: true,
    });
  },
  async show({ channelId, title, body, color, icon, data }) {
    await Local.scheduleNotificationAsync({
      identifier: `${ownPrefix}${Date.now()}`,
      content: {
        title,
        body,
        color,
        image: await localPicture(icon),
        data: { ...data },
        autoDismiss: true,
        priority: Local.AndroidNotificationPriority.HIGH,
        sound: 'default',
      },
      trigger: system === 'android' ? { channelId } : null,
    });
  },
  async clear() {
    await Promise.all([Local.dismissAllNotificationsAsync(), Local.cancelAllScheduledNotificationsAsync()]);
  },

  async setInAppMessages(areShown) {
    await setMessagesDisplaySuppressed(getInAppMessaging(), !areShown);
  },
};
