import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { handleAppUpdate } from '@/engage/updates/handleAppUpdate';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { isOutletChosen } from '@/features/outlets/actions/outletRuns';
import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { fetchLanguageList } from '@/features/restaurant/actions/fetchLanguageList';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { fetchRestaurantSettings } from '@/features/restaurant/actions/fetchRestaurantSettings';
import { connectivity } from '@/platform/connectivity';
import { statusBar } from '@/platform/statusBar';
import { CodePushCheckingStatus, initialInternetStatusRef } from '@/shell/launchRefs';
import { routeInFront } from '@/shell/navigationRef';
import { handleInterStatusChange } from '@/shell/useLoadWhenOnline';
import { waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { selectIsTryAgainCall } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';
import { chooseOutletAndOpenLaunchLink } from './chooseOutletAndOpenLaunchLink';
import { type FirstScreenControls, installUpdateOnFirstVisit, setAppInitDefaults } from './startUp';
import { checkForForcedUpdate } from './forcedUpdate';

const { dispatch, getState } = store;
const application = () => getState().applicationState;
const isEmpty = (value: object | null | undefined) => !value || Object.keys(value).length === 0;

/** True if the launch loaded nothing, because the phone was offline or hadn't reported its connection yet. */
let hasStartedOffline = false;
const startRun = newestRun();

/**
 * Loads whatever the launch couldn't. Each step checks what is still missing, and the next one starts after two seconds
 * at the latest. Stops if it is called again, for example because the phone has reconnected once more.
 */
const initiateApiCallsOnNetworkStatusChange = async (screen: FirstScreenControls) => {
  const isNewest = startRun();
  const tracking = application().intro_tracking_data;
  const isReturning = isIntroCompleted(tracking);
  const hasOutlet = isOutletChosen(getState());

  void setAppInitDefaults();
  if (isReturning) void dispatch(handleAppUpdate());
  if (isReturning && hasStartedOffline) void checkForForcedUpdate();
  if (!getState().userState.userDeviceId) void dispatch(registerDevice());
  const steps = [
    () => !isReturning && !CodePushCheckingStatus.current && installUpdateOnFirstVisit(screen),
    // Until the guest has chosen a language, the language screen loads the list itself.
    () => tracking?.languageScreen && isEmpty(application().languageList) && dispatch(fetchLanguageList()),
    () => isEmpty(application().languageLabels) && dispatch(fetchLanguageLabels()),
    () => application().areSettingsOutdated && dispatch(fetchRestaurantSettings()),
    // Offline, this would only ask for a location and cover the "Try again" bar.
    () =>
      application().is_app_connected_to_internet &&
      !(hasOutlet && application().menu) &&
      chooseOutletAndOpenLaunchLink(),
    // Choosing the first outlet already loads the count.
    () => hasOutlet && dispatch(fetchOffersCount()),
  ];
  for (const step of steps) {
    await waitAtMost(Promise.resolve(step()));
    if (!isNewest()) return;
  }
  void dispatch(fetchSavedAddressList());
  if (isEmpty(application().restaurantLegals)) void dispatch(fetchRestaurantLegals());
  // The list that was stored during the last visit may contain languages that have been removed.
  if (tracking?.languageScreen && hasStartedOffline) void dispatch(fetchLanguageList());
  hasStartedOffline = false;
};

const reconnect = (screen: FirstScreenControls) =>
  initiateApiCallsOnNetworkStatusChange(screen).catch((error) => report('reconnect', error));

const netInfoListener = (isConnected: boolean, screen: FirstScreenControls) => {
  dispatch(setCurrentActiveScreen(routeInFront()?.name ?? screen.name));
  if (!isConnected) return;
  statusBar.setDarkContent();
  void reconnect(screen);
};

/** Reloads app-wide data when the guest taps "Try again" on the offline bar. Screens reload their own data. */
const listenToTryAgain = (screen: FirstScreenControls) => {
  let isAsked = false;
  return store.subscribe(() => {
    const wasAsked = isAsked;
    isAsked = selectIsTryAgainCall(getState());
    if (isAsked && !wasAsked) void handleInterStatusChange({ innerFunction: () => reconnect(screen) });
  });
};

const isOutletLoading = ({ applicationState: state }: RootState) => state.isLoadingNearestOutLet || state.isLoadingMenu;

/**
 * If the restaurant's settings failed to load, other data is probably missing, too. Loads it as soon as the settings
 * have arrived, but first waits for an outlet or a menu that is still loading, so that it isn't requested twice.
 */
const listenToSettingsRecovery = (screen: FirstScreenControls) => {
  let hadFailed = false;
  return store.subscribe(() => {
    const { areSettingsOutdated, isLoadingRestaurantSettings } = application();
    const hasRecovered = hadFailed && !areSettingsOutdated;
    hadFailed = areSettingsOutdated && (hadFailed || !isLoadingRestaurantSettings);
    if (hasRecovered) void dispatch(waitWhile(isOutletLoading)).then(() => reconnect(screen));
  });
};

/**
 * Keeps the connection status in the store up to date, and loads missing data whenever the phone goes online. Returns
 * a function that stops listening.
 */
export const listenToConnection = (screen: FirstScreenControls) => {
  hasStartedOffline = !initialInternetStatusRef.current?.isConnected;
  const endTryAgain = listenToTryAgain(screen);
  const endSettingsRecovery = listenToSettingsRecovery(screen);
  const endConnection = connectivity.listen((connection) => {
    initialInternetStatusRef.current = connection;
    if (connection.isInternetReachable !== null) dispatch(setIsInternetReachable(connection.isInternetReachable));
    // Ignore events that change nothing. The first one usually repeats what the launch has already found out.
    if (connection.isConnected === Boolean(application().is_app_connected_to_internet)) return;
    dispatch(setAppInternetStatus(connection.isConnected));
    netInfoListener(connection.isConnected, screen);
  });
  return () => {
    endTryAgain();
    endSettingsRecovery();
    endConnection();
  };
};
