import { expiredLogin } from '@/api/client';
import { processFBDeepLink } from '@/engage/actions/openLinks';
import { onNotificationOpened } from '@/engage/actions/openMessages';
import {
  createNotificationChannel,
  notificationListeners,
  onFcmTokenRefreshListener,
  removePushListeners,
} from '@/engage/actions/push';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { refreshMenuForHours } from '@/features/menu/actions/refreshMenuForHours';
import { refreshPausedOutlet } from '@/features/outlets/actions/refreshPausedOutlet';
import { appLinks } from '@/platform/appLinks';
import { consent } from '@/platform/consent';
import { notifications } from '@/platform/notifications';
import { social } from '@/platform/social';
import { whenNavigatorReady } from '@/shell/navigationRef';
import { onEachMinute } from '@/shell/useNow';
import { store } from '@/store/store';
import { fillLaunchRefs } from './fillLaunchRefs';

const ignore = () => undefined;

/** Starts the listeners that run as long as the app. Returns a function that removes them. */
export const onRootMount = () => {
  fillLaunchRefs();
  expiredLogin.handle = () => void store.dispatch(validateAuthToken());
  notifications.setInAppMessages(false).catch(ignore);
  void consent.whenGiven().then(() => social.fetchDeferredLink().catch(ignore));
  // Wait for the first screen, because the link's page can't open earlier. By then, the stored state has been restored,
  // which would otherwise overwrite the link's table.
  const endLinks = appLinks.listen((url) => whenNavigatorReady(() => void processFBDeepLink({ url })));
  const endNotices = notifications.onLocalOpened(onNotificationOpened);
  const endHours = onEachMinute(() => void store.dispatch(refreshMenuForHours()));
  // Don't run this exactly on the minute, because all phones would then send their requests at the same time.
  const pauseTimer = setInterval(() => void store.dispatch(refreshPausedOutlet()), 60_000);
  createNotificationChannel();
  void notificationListeners();
  onFcmTokenRefreshListener();

  return () => {
    removePushListeners();
    clearInterval(pauseTimer);
    endHours();
    endNotices();
    endLinks();
  };
};
