export type NotificationPermission = 'authorized' | 'provisional' | 'denied' | 'notDetermined';

/** `link` is the route to open, and `param` its params as JSON. */
interface NotificationData {
  link?: string;
  param?: string;
  icon?: string;
  image?: string;
}

/** A message from the push service. Listeners get it when it arrives and when the guest taps it. */
export interface PushMessage {
  id?: string;
  notification?: { title?: string; body?: string; android?: { color?: string } };
  data?: NotificationData;
}

/** A notification that the app itself creates. */
export interface LocalNotification {
  channelId: string;
  title: string;
  body?: string;
  color?: string;
  /** URL of an image. */
  icon?: string;
  /** Passed to `onLocalOpened` when the guest taps the notification. */
  data: NotificationData;
}

type Listen<Event> = (listener: (event: Event) => void) => () => void;

/** Functions that add a listener return another function, which removes the listener. */
export interface Notifications {
  permission(): Promise<NotificationPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<NotificationPermission>;

  /** Identifies this phone to the push service. */
  token(): Promise<string>;
  onTokenRefresh: Listen<string>;
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;

  /** Called for push messages that arrive while the app is in the foreground, because the phone doesn't show those. */
  onMessage: Listen<PushMessage>;
  /** Called when the guest taps a push message. On iPhones, this includes the tap that started the app. */
  onOpened: Listen<PushMessage>;
  /** Called when the guest taps a notification created by `show`, even if the tap started the app. */
  onLocalOpened: Listen<PushMessage>;
  /** The notification that started the app, or one tapped since. May return it again after the app restarts itself. */
  launchNotification(): Promise<PushMessage | null>;

  /** On Android, guests can mute each channel in the system settings. */
  createChannel(channel: { id: string; name: string }): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Removes all notifications of this app. */
  clear(): Promise<void>;

  /** Allows or suppresses the push service's own dialogs inside the app. */
  setInAppMessages(areShown: boolean): Promise<void>;
}
