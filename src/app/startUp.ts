import { ApiEndpoints } from '@/api/endpoints';
import { prefetch } from '@/api/prefetch';
import { logUserDataForFbAnalytics } from '@/engage/actions/analytics';
import { checkForCodepushUpdate } from '@/engage/actions/checkForCodepushUpdate';
import { downloadOrShowUpdate } from '@/engage/actions/handleAppUpdate';
import { subScribeUnSubScribeForFirebaseMessaging } from '@/engage/actions/pushTopics';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { getOrderIdToRate } from '@/features/orders/actions/getOrderIdToRate';
import { prefetchHome } from '@/features/outlets/actions/prefetchHome';
import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { fetchLanguageList } from '@/features/restaurant/actions/fetchLanguageList';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { fetchRestaurantSettings } from '@/features/restaurant/actions/fetchRestaurantSettings';
import { statusBar } from '@/platform/statusBar';
import { updates } from '@/platform/updates';
import { CodePushCheckingStatus, hasStartedOfflineRef, initialInternetStatusRef } from '@/shell/launchRefs';
import { routeInFront } from '@/shell/navigationRef';
import type { RouteName } from '@/shell/routes';
import { waitAtMost } from '@/shell/waitAtMost';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { store } from '@/store/store';
import { chooseOutletAndOpenLaunchLink } from './chooseOutletAndOpenLaunchLink';
import { checkForForcedUpdate } from './forcedUpdate';

// The launch has three steps:
// 1. `sendEarlyRequests` runs while the app is still rendering.
// 2. `appInit` prepares the first screen and lets it appear.
// 3. `setAppInitDefaults` and `initializeApp` load the rest while the guest already sees the first screen.

export interface FirstScreenControls {
  name: RouteName;
  /** Opens the screen that installs an update. */
  showUpdate: () => void;
  /** Lets the first screen appear. */
  release: () => void;
}

const { dispatch } = store;
const application = () => store.getState().applicationState;
const hasPassedIntro = () => isIntroCompleted(application().intro_tracking_data);

let areEarlyRequestsSent = false;

/**
 * Sends a returning guest's first requests, and looks for a newer version in the app store. Does nothing until the
 * phone has reported that it is online, so call this again then.
 */
export const sendEarlyRequests = () => {
  if (areEarlyRequestsSent || !initialInternetStatusRef.current?.isConnected || !hasPassedIntro()) return;
  areEarlyRequestsSent = true;
  prefetch(ApiEndpoints.fetch_restaurant_settings);
  void dispatch(prefetchHome());
  void checkForForcedUpdate();
};

/**
 * Looks for new code during a guest's first visit, and installs it on the update screen. If the guest has already left
 * the first screen, they get the update in the same way as returning guests.
 */
export const installUpdateOnFirstVisit = async (screen: FirstScreenControls) => {
  const found = await dispatch(checkForCodepushUpdate());
  if (!found) return;
  const front = routeInFront();
  const isAtFirstScreen = !front || front.name === screen.name;
  if (isAtFirstScreen && !hasPassedIntro()) screen.showUpdate();
  else dispatch(downloadOrShowUpdate(found));
};

/**
 * Loads what the first screen needs. That includes the languages and labels if the guest chooses a language there.
 * Otherwise, the stored ones are good enough until `initializeApp` updates them.
 */
const prepareFirstScreen = async (screen: FirstScreenControls, mustChooseLanguage: boolean) => {
  const steps: Promise<unknown>[] = [];
  if (!hasPassedIntro()) steps.push(installUpdateOnFirstVisit(screen));
  steps.push(dispatch(fetchRestaurantSettings()));
  if (mustChooseLanguage) steps.push(dispatch(fetchLanguageList()), dispatch(fetchLanguageLabels()));
  // Don't hold the first screen back for long, because it can show that it is loading.
  await waitAtMost(Promise.allSettled(steps));
};

/** Checks the stored login, and looks for an order that the guest can rate. */
export const setAppInitDefaults = async () => {
  if (!store.getState().userState.authToken) return;
  await dispatch(validateAuthToken());
  const { userData } = store.getState().userState;
  if (userData) logUserDataForFbAnalytics(userData);
  void dispatch(getOrderIdToRate());
};

/** Chooses an outlet, and loads the data that the first screen doesn't wait for. */
const initializeApp = async (firstScreen: RouteName, { areLanguagesLoaded }: { areLanguagesLoaded: boolean }) => {
  const { language, languageList } = application();
  subScribeUnSubScribeForFirebaseMessaging({ language, languageList });
  dispatch(setCurrentActiveScreen(routeInFront()?.name ?? firstScreen));
  const steps: Promise<unknown>[] = [chooseOutletAndOpenLaunchLink()];
  if (!areLanguagesLoaded) steps.push(dispatch(fetchLanguageLabels()));
  steps.push(dispatch(registerDevice()));
  await Promise.allSettled(steps);
  if (!areLanguagesLoaded) void dispatch(fetchLanguageList());
  void dispatch(fetchSavedAddressList());
  void dispatch(fetchRestaurantLegals());
};

export const appInit = async (screen: FirstScreenControls) => {
  updates.markReady();
  const connection = initialInternetStatusRef.current;
  const isOffline = !connection?.isConnected;
  hasStartedOfflineRef.current = isOffline;
  dispatch(setAppInternetStatus(connection?.isConnected));
  if (isOffline) {
    // `reconnect` loads everything later.
    dispatch(setIsInternetReachable(connection?.isInternetReachable));
    screen.release();
    return;
  }
  // Prevents a reconnect from starting a second update check.
  CodePushCheckingStatus.current = true;
  statusBar.setDarkContent();
  // The phone may not have reported its connection yet when `AppRoot` called this.
  sendEarlyRequests();
  const mustChooseLanguage = !application().intro_tracking_data?.languageScreen;
  await prepareFirstScreen(screen, mustChooseLanguage);
  screen.release();
  void setAppInitDefaults();
  void initializeApp(screen.name, { areLanguagesLoaded: mustChooseLanguage });
};
