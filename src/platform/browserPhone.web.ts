import type { PhoneAppState } from './appState.types';
import type { CameraPermission } from './camera.types';
import type { LocalNotification, NotificationPermission, PushMessage } from './notifications.types';
import type { LocationPermission } from './position.types';
import type { System } from './system.types';

/** "ask" shows a dialog as a phone does, the others answer in the guest's place. */
export type PromptAnswer = 'ask' | 'allow' | 'refuse';

/** A point (after `delay` milliseconds), the browser's own position, an error at once, or no answer at all. */
export type PhonePosition = { latitude: number; longitude: number; delay?: number } | 'browser' | 'refused' | 'none';

export type PhoneNotice = Omit<LocalNotification, 'channelId'>;

/** What the phone says. "browser" leaves the answer to the real browser. */
export interface PhoneAnswers {
  system: System;
  systemVersion: string;
  /** ISO code of the country in the phone's settings. */
  region: string;
  appState: PhoneAppState | 'browser';

  isConnected: boolean | 'browser';
  isInternetReachable: boolean | null | 'browser';
  /** Milliseconds until the phone tells whether it is connected. */
  connectivityDelay: number;

  locationPermission: LocationPermission | 'browser';
  locationPrompt: PromptAnswer;
  position: PhonePosition;

  cameraPermission: CameraPermission;
  cameraPrompt: PromptAnswer;

  notificationPermission: NotificationPermission;
  notificationPrompt: PromptAnswer;
  /** The topics whose push messages reach this phone. */
  topics: string[];
  pushToken: string;

  trackingPermission: 'granted' | 'denied' | 'undetermined' | 'unavailable';
  trackingPrompt: PromptAnswer;
  /** The social SDK's own setting; "failing" breaks the question. */
  isSocialTrackingOn: boolean | 'failing';

  /** An app of this phone takes the links of UPI payments. */
  hasUpiApp: boolean;

  launchUrl: string | null;
  launchNotification: PushMessage | null;

  /** How often the app has restarted itself. */
  restarts: number;
  /** The downloaded code that the next start runs; none: the code of the build. */
  updateLabel: string | null;
  /** Labels of updates that this phone has given up because they crashed. */
  failedUpdates: string[];
}

interface PhoneEvents {
  change: Partial<PhoneAnswers>;
  back: undefined;
  /** A link that opens the running app. */
  url: string;
  /** A QR code in front of the camera. */
  code: string;
  /** A push message that arrives. */
  push: PushMessage;
  /** A tap on a push message in the tray. */
  open: PushMessage;
  /** A tap on a notification that the app itself has shown. */
  openLocal: PushMessage;
}
type Listeners = { [Name in keyof PhoneEvents]: Set<(event: PhoneEvents[Name]) => void> };

/**
 * The phone that the browser plays: `window.phone`. Tests and the start page put answers there before the app
 * starts, change them with `set` while it runs, let things happen with `send`, and read what the app did.
 */
export interface BrowserPhone extends PhoneAnswers {
  /** Changes are kept over restarts and reloads, as a phone would. */
  set(changes: Partial<PhoneAnswers>): void;
  send<Name extends keyof PhoneEvents>(name: Name, event: PhoneEvents[Name]): void;
  listen<Name extends keyof PhoneEvents>(name: Name, listener: (event: PhoneEvents[Name]) => void): () => void;
  /** What a restart by the app itself does: it counts, and no link opens the app again. */
  restart(): void;
  /** The app has told that its running code works. */
  isUpdateConfirmed: boolean;
  /** Addresses that the app opened outside itself; "settings:" stands for the system settings. */
  openedUrls: string[];
  /** The notifications in the tray, oldest first. */
  notices: PhoneNotice[];
}

declare global {
  interface Window {
    phone: BrowserPhone;
  }
}

const everydayPhone: PhoneAnswers = {
  system: 'android',
  systemVersion: '16',
  region: 'IN',
  appState: 'browser',
  isConnected: 'browser',
  isInternetReachable: 'browser',
  connectivityDelay: 0,
  locationPermission: 'browser',
  locationPrompt: 'ask',
  position: 'browser',
  cameraPermission: 'denied',
  cameraPrompt: 'ask',
  notificationPermission: 'notDetermined',
  notificationPrompt: 'ask',
  topics: [],
  pushToken: 'browser-push-token',
  trackingPermission: 'undetermined',
  trackingPrompt: 'ask',
  isSocialTrackingOn: false,
  hasUpiApp: true,
  launchUrl: null,
  launchNotification: null,
  restarts: 0,
  updateLabel: null,
  failedUpdates: [],
};

const memoryKey = 'phone';
const restartKey = 'phone-restart';

const remembered = (): Partial<PhoneAnswers> => {
  try {
    return JSON.parse(localStorage.getItem(memoryKey) ?? '{}') as Partial<PhoneAnswers>;
  } catch {
    return {};
  }
};

/** What was changed while the app ran goes before what was given at the start, and that before the usual. */
export const startPhone = (given: Partial<PhoneAnswers> = {}): BrowserPhone => {
  const listeners: Listeners = {
    change: new Set(),
    back: new Set(),
    url: new Set(),
    code: new Set(),
    push: new Set(),
    open: new Set(),
    openLocal: new Set(),
  };
  const isRestart = sessionStorage.getItem(restartKey) !== null;
  sessionStorage.removeItem(restartKey);
  const phone: BrowserPhone = {
    ...everydayPhone,
    ...given,
    ...remembered(),
    ...(isRestart && { launchUrl: null }),
    openedUrls: [],
    notices: [],
    isUpdateConfirmed: false,
    set(changes) {
      Object.assign(phone, changes);
      localStorage.setItem(memoryKey, JSON.stringify({ ...remembered(), ...changes }));
      phone.send('change', changes);
    },
    restart() {
      phone.set({ restarts: phone.restarts + 1 });
      sessionStorage.setItem(restartKey, 'yes');
      window.location.reload();
    },
    send(name, event) {
      for (const listener of [...listeners[name]]) listener(event);
    },
    listen(name, listener) {
      listeners[name].add(listener);
      return () => void listeners[name].delete(listener);
    },
  };
  return phone;
};

window.phone = startPhone(window.phone);
export const phone = window.phone;
