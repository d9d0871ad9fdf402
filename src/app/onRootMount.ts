import { loginRefusal } from '@/api/client';
import { processFBDeepLink } from '@/engage/links/openLinks';
import {
  createNotificationChannel,
  fcmTokenRefreshListener,
  notificationListeners,
  notificationOpenedListener,
  onFcmTokenRefreshListener,
  onMessageListener,
  onNotificationOpened,
} from '@/engage/push';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { refreshMenuForHours } from '@/features/menu/actions/refreshMenuForHours';
import { refreshPausedOutlet } from '@/features/outlets/actions/refreshPausedOutlet';
import { appLinks } from '@/platform/appLinks';
import { consent } from '@/platform/consent';
import { notifications } from '@/platform/notifications';
import { social } from '@/platform/social';
import { onEachMinute } from '@/shell/useNow';
import { persistor, store } from '@/store/store';
import { startProbes } from './startProbes';

const ignore = () => undefined;

/** Starts what listens for as long as the app lives, and returns how to end it. */
export const onRootMount = () => {
  startProbes();
  loginRefusal.tell = () => void store.dispatch(validateAuthToken());
  notifications.setInAppMessages(false).catch(ignore);
  void consent.whenGiven().then(() => social.fetchDeferredLink().catch(ignore));
  // A table from a link would be lost when the stored state comes in after it.
  const endLinks = appLinks.listen((url) => void persistor.whenReady().then(() => processFBDeepLink({ url })));
  const endNotices = notifications.onLocalOpened(onNotificationOpened);
  const endHours = onEachMinute(() => void store.dispatch(refreshMenuForHours()));
  // Counted from the start: at the full minute all phones would ask at once.
  const pauseTimer = setInterval(() => void store.dispatch(refreshPausedOutlet()), 60_000);
  createNotificationChannel();
  void notificationListeners();
  onFcmTokenRefreshListener();

  return () => {
    notificationOpenedListener.current();
    onMessageListener.current();
    fcmTokenRefreshListener.current();
    clearInterval(pauseTimer);
    endHours();
    endNotices();
    endLinks();
  };
};
