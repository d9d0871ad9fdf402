import { ApiEndpoints } from '@/api/endpoints';
import { prefetch } from '@/api/prefetch';
import { logUserDataForFbAnalytics } from '@/engage/analytics';
import { subScribeUnSubScribeForFirebaseMessaging } from '@/engage/pushTopics';
import { checkForCodepushUpdate } from '@/engage/updates/checkForCodepushUpdate';
import { downloadOrShowUpdate } from '@/engage/updates/handleAppUpdate';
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

/** Checks the stored login, and looks for an order that the guest can rate. */
export const setAppInitDefaults = async () => {
  if (!store.getState().userState.authToken) return;
  await dispatch(validateAuthToken());
  const { userData } = store.getState().userState;
  if (userData) logUserDataForFbAnalytics(userData);
  void dispatch(getOrderIdToRate());
};

const initializeApp = async (firstScreen: RouteName, mustChooseLanguage: boolean) => {
  const { language, languageList } = application();
  subScribeUnSubScribeForFirebaseMessaging({ language, languageList });
  dispatch(setCurrentActiveScreen(routeInFront()?.name ?? firstScreen));
  await Promise.allSettled([
    chooseOutletAndOpenLaunchLink(),
    // For guests who still have to choose a language, `loadFirstTexts` loads these and the languages.
    !mustChooseLanguage && dispatch(fetchLanguageLabels()),
    dispatch(registerDevice()),
  ]);
  if (!mustChooseLanguage) void dispatch(fetchLanguageList());
  void dispatch(fetchSavedAddressList());
  void dispatch(fetchRestaurantLegals());
};

/**
 * During a guest's first visit, installs new code on the update screen. Guests who have already left the first screen
 * get the update like returning guests.
 */
export const installUpdateOnFirstVisit = async (screen: FirstScreenControls) => {
  const found = await dispatch(checkForCodepushUpdate());
  if (!found) return;
  const front = routeInFront();
  const isAtFirstScreen = !front || front.name === screen.name;
  if (isAtFirstScreen && !hasPassedIntro()) screen.showUpdate();
  else dispatch(downloadOrShowUpdate(found));
};

/** Loaded before a new guest's first screen appears, so that its layout doesn't change. */
const loadFirstTexts = () => Promise.all([dispatch(fetchLanguageList()), dispatch(fetchLanguageLabels())]);

let hasPrefetched = false;

/** Starts the first requests of a returning guest's launch early, while the app is still rendering. */
export const prefetchForReturningGuest = () => {
  if (hasPrefetched || !initialInternetStatusRef.current?.isConnected || !hasPassedIntro()) return;
  hasPrefetched = true;
  prefetch(ApiEndpoints.fetch_restaurant_settings);
  void dispatch(prefetchHome());
  void checkForForcedUpdate();
};

export const appInit = async (screen: FirstScreenControls) => {
  updates.markReady();
  const connection = initialInternetStatusRef.current;
  hasStartedOfflineRef.current = !connection?.isConnected;
  dispatch(setAppInternetStatus(connection?.isConnected));
  if (!connection?.isConnected) {
    dispatch(setIsInternetReachable(connection?.isInternetReachable));
    screen.release();
    return;
  }
  // Keeps a reconnect from starting the first update check as well.
  CodePushCheckingStatus.current = true;
  statusBar.setDarkContent();
  const mustChooseLanguage = !application().intro_tracking_data?.languageScreen;
  // Call this again, because the phone may not have reported its connection when `AppRoot` called it.
  prefetchForReturningGuest();
  const preparation = [
    !hasPassedIntro() && installUpdateOnFirstVisit(screen),
    dispatch(fetchRestaurantSettings()),
    mustChooseLanguage && loadFirstTexts(),
  ];
  // Don't hold the first screen back for long, because it can show that it is loading.
  await waitAtMost(Promise.allSettled(preparation));
  screen.release();
  void setAppInitDefaults();
  void initializeApp(screen.name, mustChooseLanguage);
};
