import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { appState } from './appState';
import { askGuest } from './askGuest.web';
import { phone } from './browserPhone.web';
import type { Notifications, PushMessage } from './notifications.types';
import { clearNoticeCards, showNoticeCard } from './noticeCard.web';

/** The stand-in server simulates the push service. */
const connectPushService = () => {
  const events = new EventSource('/phone/events');
  events.onmessage = ({ data }: MessageEvent<string>) => {
    const { message } = JSON.parse(data) as { message: PushMessage & { topic?: string } };
    if (message.topic === undefined || phone.topics.includes(message.topic)) phone.send('push', message);
  };
};
let isConnected = false;

/** Only calls the listener with messages that arrive while the app is in the given `place`. */
const whenPushed = (place: 'foreground' | 'background', listener: (message: PushMessage) => void) => {
  if (!isConnected) connectPushService();
  isConnected = true;
  return phone.listen('push', (message) => {
    const currentPlace = appState.current() === 'active' ? 'foreground' : 'background';
    if (currentPlace === place) listener(message);
  });
};

const open = (message: PushMessage) => {
  // With "browser", the app is active as soon as its tab is visible. Only a simulated state has to change.
  if (phone.appState !== 'browser') phone.set({ appState: 'active' });
  phone.send('open', message);
};

/** Real phones show messages by themselves while the app is in the background. */
const showPushedMessage = (message: PushMessage) => {
  const { title = '', body, android } = message.notification ?? {};
  const card = { title, body, color: android?.color, icon: message.data?.icon, data: message.data ?? {} };
  showNoticeCard(card, () => open(message));
};

/** The notifications of the simulated `phone`. */
export const notifications: Notifications = {
  permission: async () => phone.notificationPermission,
  async requestPermission() {
    if (phone.notificationPermission === 'notDetermined') {
      const isAllowed = await askGuest(
        phone.notificationPrompt,
        `Allow ${APP_DISPLAY_NAME} to send you notifications?`,
      );
      phone.set({ notificationPermission: isAllowed ? 'authorized' : 'denied' });
    }
    return phone.notificationPermission;
  },

  token: async () => phone.pushToken,
  onTokenRefresh: (listener) =>
    phone.listen('change', ({ pushToken }) => {
      if (pushToken !== undefined) listener(pushToken);
    }),
  async subscribe(topic) {
    phone.set({ topics: [...new Set([...phone.topics, topic])] });
  },
  async unsubscribe(topic) {
    phone.set({ topics: phone.topics.filter((known) => known !== topic) });
  },

  onMessage: (listener) => whenPushed('foreground', listener),
  onOpened(listener) {
    const stopTray = whenPushed('background', showPushedMessage);
    const stopTaps = phone.listen('open', listener);
    if (phone.launchNotification) listener(phone.launchNotification);
    return () => {
      stopTray();
      stopTaps();
    };
  },
  onLocalOpened: (listener) => phone.listen('openLocal', listener),
  launchNotification: async () => phone.launchNotification,

  async createChannel() {},
  async show(notification) {
    showNoticeCard(notification, () => phone.send('openLocal', { data: notification.data }));
  },
  async clear() {
    clearNoticeCards();
  },

  async setInAppMessages() {},
};
