export type NotificationPermission = 'authorized' | 'provisional' | 'denied' | 'notDetermined';

/** What a message carries for the app: the route to open, its params as JSON, and a picture. */
interface NotificationData {
  link?: string;
  param?: string;
  icon?: string;
  image?: string;
}

/** A message of the push service, as it arrives and as a tap gives it back. */
export interface PushMessage {
  id?: string;
  notification?: { title?: string; body?: string; android?: { color?: string } };
  data?: NotificationData;
}

/** A notification that the app itself puts into the phone's tray. */
export interface LocalNotification {
  channelId: string;
  title: string;
  body?: string;
  color?: string;
  /** Address of a picture. */
  icon?: string;
  /** A tap gives this back. */
  data: NotificationData;
}

type Listen<Event> = (listener: (event: Event) => void) => () => void;

/** Each listener hears events until the function that its registration returned is called. */
export interface Notifications {
  permission(): Promise<NotificationPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<NotificationPermission>;

  /** The address of this phone at the push service. */
  token(): Promise<string>;
  onTokenRefresh: Listen<string>;
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;

  /** A push message that arrives while the app is in front: the phone shows nothing by itself then. */
  onMessage: Listen<PushMessage>;
  /** A tap on a push message in the tray. An iPhone also tells the one that started the app. */
  onOpened: Listen<PushMessage>;
  /** A tap on a notification that `show` made; also the one that started the app. */
  onLocalOpened: Listen<PushMessage>;
  /**
   * The notification whose tap started the app, or one tapped since. When the app restarts itself it may be told anew.
   */
  launchNotification(): Promise<PushMessage | null>;

  /** Android lets the guest silence each channel. */
  createChannel(channel: { id: string; name: string }): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Empties the tray of this app's notifications. */
  clear(): Promise<void>;

  /** Whether the push service's own dialogs may appear inside the app. */
  setInAppMessages(areShown: boolean): Promise<void>;
}
