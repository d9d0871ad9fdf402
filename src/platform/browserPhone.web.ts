import type { PhoneAppState } from './appState.types';
import type { CameraPermission } from './camera.types';
import type { LocalNotification, NotificationPermission, PushMessage } from './notifications.types';
import type { LocationPermission } from './position.types';
import type { System } from './system.types';

/** "ask" shows a dialog like a phone's. The others answer without one. */
export type PromptAnswer = 'ask' | 'allow' | 'refuse';

/** A fixed position (after `delay` milliseconds), the browser's own position, an immediate error, or no response. */
export type PhonePosition = { latitude: number; longitude: number; delay?: number } | 'browser' | 'refused' | 'none';

export type PhoneNotice = Omit<LocalNotification, 'channelId'>;

/** The state and settings of the simulated phone. "browser" uses the real value from the browser. */
export interface PhoneState {
  system: System;
  systemVersion: string;
  /** ISO code of the country in the phone's settings. */
  region: string;
  appState: PhoneAppState | 'browser';

  isConnected: boolean | 'browser';
  isInternetReachable: boolean | null | 'browser';
  /** How long it takes to read the connection state, in milliseconds. */
  connectivityDelay: number;

  locationPermission: LocationPermission | 'browser';
  locationPrompt: PromptAnswer;
  position: PhonePosition;

  cameraPermission: CameraPermission;
  cameraPrompt: PromptAnswer;

  notificationPermission: NotificationPermission;
  notificationPrompt: PromptAnswer;
  /** The push topics that this phone has subscribed to. */
  topics: string[];
  pushToken: string;

  trackingPermission: 'granted' | 'denied' | 'undetermined' | 'unavailable';
  trackingPrompt: PromptAnswer;
  /** Whether the social network's library allows tracking. "failing" simulates an error when the app reads this. */
  isSocialTrackingOn: boolean | 'failing';

  hasUpiApp: boolean;

  launchUrl: string | null;
  launchNotification: PushMessage | null;

  /** How many times the app has restarted itself. */
  restarts: number;
  /** Label of the last downloaded update, which takes effect at the next launch. Null if there hasn't been one. */
  updateLabel: string | null;
  /** Labels of updates that have crashed on this phone. They aren't downloaded again. */
  failedUpdates: string[];
}

interface PhoneEvents {
  change: Partial<PhoneState>;
  back: undefined;
  /** A link that opens the running app. */
  url: string;
  /** The text of a QR code that the camera sees. */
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
 * The phone that the browser simulates, as `window.phone`. Tests and the start page set its initial state before the
 * app starts. Afterwards, they change it with `set`, trigger events with `send`, and read what the app has done.
 */
export interface BrowserPhone extends PhoneState {
  /** Changes survive restarts and reloads, as on a real phone. */
  set(changes: Partial<PhoneState>): void;
  send<Name extends keyof PhoneEvents>(name: Name, event: PhoneEvents[Name]): void;
  listen<Name extends keyof PhoneEvents>(name: Name, listener: (event: PhoneEvents[Name]) => void): () => void;
  /** Restarts the app's code. Counts the restart and doesn't open the launch link again. */
  restart(): void;
  /** Whether the app has confirmed that the running code works. */
  isUpdateConfirmed: boolean;
  /** URLs that the app has opened in other apps. "settings:" is the system settings. */
  openedUrls: string[];
  /** The notifications in the tray, oldest first. */
  notices: PhoneNotice[];
}

declare global {
  interface Window {
    phone: BrowserPhone;
  }
}

const defaultPhone: PhoneState = {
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

const changesKey = 'phone';
const restartKey = 'phone-restart';

const readChanges = (): Partial<PhoneState> => {
  try {
    return JSON.parse(localStorage.getItem(changesKey) ?? '{}') as Partial<PhoneState>;
  } catch {
    return {};
  }
};

/** `given` overrides the defaults, and earlier changes with `set` override both. */
export const startPhone = (given: Partial<PhoneState> = {}): BrowserPhone => {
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
    ...defaultPhone,
    ...given,
    ...readChanges(),
    ...(isRestart && { launchUrl: null }),
    openedUrls: [],
    notices: [],
    isUpdateConfirmed: false,
    set(changes) {
      Object.assign(phone, changes);
      localStorage.setItem(changesKey, JSON.stringify({ ...readChanges(), ...changes }));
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
