import { showOrderRatingModal } from '@/features/orders/actions/showOrderRatingModal';
import { keyValueStore } from '@/platform/keyValueStore';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/notifications.types';
import { tapBeforeRestartRef } from '@/shell/launchRefs';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { persistor, store } from '@/store/store';
import { currentPageKey, handleNavigationLink, LAUNCH } from './handleNavigationLink';
import { mustRestartAfterAbsence, restartAndOpen } from './restart';

const ignore = () => undefined;

/** Parses the params of the route to open. Throws if they aren't JSON. Ignores anything but a non-empty object. */
const readParams = (param: string | undefined) => {
  const value: unknown = param ? JSON.parse(param) : undefined;
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isRecord && Object.keys(value).length > 0 ? value : undefined;
};

const openedMessageKey = 'openedMessage';

/** Opens the screen that a tapped message names. See `handleNavigationLink` for `pageKey`. */
export const handleNavigation = async (message: PushMessage | null, pageKey: string = currentPageKey()) => {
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

/** False until the app is ready to open messages. */
let canOpenMessages = false;
/** The last message that the guest tapped while `canOpenMessages` was false. */
let earlyMessage: PushMessage | undefined;

const openNowOrAfterLaunch = (message: PushMessage) => {
  if (mustRestartAfterAbsence()) void restartAndOpen({ message });
  else if (canOpenMessages) void handleNavigation(message);
  else if (selectIsFirstRunOver(store.getState())) earlyMessage = message;
};

/** Called when the guest taps a message. This can include the tap that launched the app. */
export const onNotificationOpened = (message: PushMessage) => {
  // Until the stored state has been restored, every guest seems to be new, and the messages of new guests are ignored.
  void persistor.whenReady().then(() => openNowOrAfterLaunch(message));
};

/** The push service may return a message that the guest has already opened. */
const wasOpened = async ({ id }: PushMessage) =>
  Boolean(id) && id === (await keyValueStore.read(openedMessageKey).catch(ignore));

/** Opens the message that launched the app, or one that the guest has tapped since, if there is any. */
export const isOpenedByNotification = async () => {
  canOpenMessages = true;
  const launched = await notifications.launchNotification().catch(ignore);
  const message = tapBeforeRestartRef.current?.message ?? earlyMessage ?? launched;
  if (message && !(await wasOpened(message))) await handleNavigation(message, LAUNCH);
};
