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
import { handleInterStatusChange } from '@/shell/useReloadOnReconnect';
import { waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { selectIsTryAgainCall } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';
import { chooseFirstOutlet } from './chooseFirstOutlet';
import { type FirstScreen, offerFirstUpdate, setAppInitDefaults } from './startUp';
import { checkStoreVersion } from './storeVersion';

const { dispatch, getState } = store;
const application = () => getState().applicationState;
const isEmpty = (value: object | null | undefined) => !value || Object.keys(value).length === 0;

/** The start has fetched nothing: the phone was offline, or had not told yet that it is not. */
let hasStartedOffline = false;
const startRun = newestRun();

/**
 * Fetches whatever the start could not. Each step looks anew at what is missing and has two seconds before the next one;
 * a newer reconnect takes over.
 */
const initiateApiCallsOnNetworkStatusChange = async (screen: FirstScreen) => {
  const isNewest = startRun();
  const tracking = application().intro_tracking_data;
  const isReturning = isIntroCompleted(tracking);
  const hasOutlet = isOutletChosen(getState());

  void setAppInitDefaults();
  if (isReturning) void dispatch(handleAppUpdate());
  if (isReturning && hasStartedOffline) void checkStoreVersion();
  if (!getState().userState.userDeviceId) void dispatch(registerDevice());
  const steps = [
    () => !isReturning && !CodePushCheckingStatus.current && offerFirstUpdate(screen),
    // Until a language is chosen, the screen for it fetches the list.
    () => tracking?.languageScreen && isEmpty(application().languageList) && dispatch(fetchLanguageList()),
    () => isEmpty(application().languageLabels) && dispatch(fetchLanguageLabels()),
    () => application().areSettingsMissing && dispatch(fetchRestaurantSettings()),
    // Offline it would only ask for the place, over the bar with "Try again".
    () => application().is_app_connected_to_internet && !(hasOutlet && application().menu) && chooseFirstOutlet(),
    // The first choice counts the offers by itself.
    () => hasOutlet && dispatch(fetchOffersCount()),
  ];
  for (const step of steps) {
    await waitAtMost(Promise.resolve(step()));
    if (!isNewest()) return;
  }
  void dispatch(fetchSavedAddressList());
  if (isEmpty(application().restaurantLegals)) void dispatch(fetchRestaurantLegals());
  // The list of the last visit may have a language too many.
  if (tracking?.languageScreen && hasStartedOffline) void dispatch(fetchLanguageList());
  hasStartedOffline = false;
};

const reconnect = (screen: FirstScreen) =>
  initiateApiCallsOnNetworkStatusChange(screen).catch((error) => report('reconnect', error));

const netInfoListener = (isConnected: boolean, screen: FirstScreen) => {
  dispatch(setCurrentActiveScreen(routeInFront()?.name ?? screen.name));
  if (!isConnected) return;
  statusBar.setDarkContent();
  void reconnect(screen);
};

/** "Try again" on the offline bar: the screens reload what they show, and this what the whole app lacks. */
const listenToTryAgain = (screen: FirstScreen) => {
  let isAsked = false;
  return store.subscribe(() => {
    const wasAsked = isAsked;
    isAsked = selectIsTryAgainCall(getState());
    if (isAsked && !wasAsked) void handleInterStatusChange({ innerFunction: () => reconnect(screen) });
  });
};

const isOutletOnItsWay = ({ applicationState: state }: RootState) =>
  state.isLoadingNearestOutLet || state.isLoadingMenu;

/**
 * Where the restaurant was silent, whatever else the start has asked for may be missing as well. What is still on its way
 * is not: a menu would begin anew.
 */
const listenToFirstAnswer = (screen: FirstScreen) => {
  let wasSilent = false;
  return store.subscribe(() => {
    const { areSettingsMissing, isLoadingRestaurantSettings } = application();
    const isAnswered = wasSilent && !areSettingsMissing;
    wasSilent = areSettingsMissing && (wasSilent || !isLoadingRestaurantSettings);
    if (isAnswered) void dispatch(waitWhile(isOutletOnItsWay)).then(() => reconnect(screen));
  });
};

/** Keeps the store's word on the connection, and makes up for a start without one. Returns how to end it. */
export const listenToConnection = (screen: FirstScreen) => {
  hasStartedOffline = !initialInternetStatusRef.current?.isConnected;
  const endTryAgain = listenToTryAgain(screen);
  const endFirstAnswer = listenToFirstAnswer(screen);
  const endConnection = connectivity.listen((connection) => {
    initialInternetStatusRef.current = connection;
    if (connection.isInternetReachable !== null) dispatch(setIsInternetReachable(connection.isInternetReachable));
    // The first event mostly repeats what the start has seen. Where it does not, the connection came or went meanwhile.
    if (connection.isConnected === Boolean(application().is_app_connected_to_internet)) return;
    dispatch(setAppInternetStatus(connection.isConnected));
    netInfoListener(connection.isConnected, screen);
  });
  return () => {
    endTryAgain();
    endFirstAnswer();
    endConnection();
  };
};
