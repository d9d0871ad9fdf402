import { report } from '@/api/report';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { handleAppUpdate } from '@/engage/updates/handleAppUpdate';
import { fetchLanguageLabels } from '@/features/outlets/actions/fetchLanguageLabels';
import { fetchLanguageList } from '@/features/outlets/actions/fetchLanguageList';
import { fetchOffersCount } from '@/features/outlets/actions/fetchOffersCount';
import { fetchRestaurantLegals } from '@/features/outlets/actions/fetchRestaurantLegals';
import { fetchRestaurantSettings } from '@/features/outlets/actions/fetchRestaurantSettings';
import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity.types';
import { statusBar } from '@/platform/statusBar';
import { CodePushCheckingStatus, initialInternetStatusRef } from '@/shell/launchRefs';
import { handleInterStatusChange } from '@/shell/sharedRefs';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { chooseFirstOutlet } from './chooseFirstOutlet';
import { type FirstScreen, offerFirstUpdate, setAppInitDefaults } from './startUp';

const { dispatch, getState } = store;
const isEmpty = (value: object | null | undefined) => !value || Object.keys(value).length === 0;

/** The start has fetched nothing: the phone was offline, or had not told yet that it is not. */
let hasStartedOffline = false;

/** Fetches whatever the start could not. */
const initiateApiCallsOnNetworkStatusChange = async (connection: ConnectionState, screen: FirstScreen) => {
  const { applicationState: application, categoriesState, userState } = getState();
  const isReturning = isIntroCompleted(application.intro_tracking_data);

  void setAppInitDefaults();
  if (!CodePushCheckingStatus.current && !isReturning) await offerFirstUpdate(screen);
  if (isReturning) void dispatch(handleAppUpdate());
  if (!userState.userDeviceId) void dispatch(registerDevice());
  if (isEmpty(application.languageList)) await dispatch(fetchLanguageList());
  if (isEmpty(application.languageLabels)) await dispatch(fetchLanguageLabels());
  if (hasStartedOffline || !application.restaurantName) await dispatch(fetchRestaurantSettings());
  if (!application.selectedOutLet || isEmpty(categoriesState.categoryList)) await chooseFirstOutlet();
  await dispatch(fetchOffersCount());
  if (hasStartedOffline) {
    hasStartedOffline = false;
    initialInternetStatusRef.current = connection;
  } else if (isEmpty(application.restaurantLegals)) void dispatch(fetchRestaurantLegals());
};

const reconnect = (connection: ConnectionState, screen: FirstScreen) =>
  initiateApiCallsOnNetworkStatusChange(connection, screen).catch((error) => report('reconnect', error));

const netInfoListener = (connection: ConnectionState, screen: FirstScreen) => {
  dispatch(setCurrentActiveScreen(screen.name));
  if (!connection.isConnected) return;
  statusBar.setDarkContent();
  void reconnect(connection, screen);
};

/** "Try again" on the offline bar: the screens reload what they show, and this what the whole app lacks. */
const listenToTryAgain = (screen: FirstScreen) => {
  let isAsked = false;
  return store.subscribe(() => {
    const wasAsked = isAsked;
    isAsked = selectIsTryAgainCall(getState());
    if (isAsked && !wasAsked) {
      void handleInterStatusChange({
        innerFunction: async () => reconnect(await connectivity.current(), screen),
      });
    }
  });
};

/** Keeps the store's word on the connection, and makes up for a start without one. Returns how to end it. */
export const listenToConnection = (screen: FirstScreen) => {
  hasStartedOffline = !initialInternetStatusRef.current?.isConnected;
  let isFirst = true;
  const endTryAgain = listenToTryAgain(screen);
  const endConnection = connectivity.listen((connection) => {
    if (connection.isInternetReachable !== null) dispatch(setIsInternetReachable(connection.isInternetReachable));
    // The first event repeats what the start has seen, unless the start took the phone for offline.
    const isNews = !isFirst || hasStartedOffline;
    isFirst = false;
    if (!isNews || connection.isConnected === getState().applicationState.is_app_connected_to_internet) return;
    dispatch(setAppInternetStatus(connection.isConnected));
    netInfoListener(connection, screen);
  });
  return () => {
    endTryAgain();
    endConnection();
  };
};
