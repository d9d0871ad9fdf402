import { connectivity } from '@/platform/connectivity';
import { statusBar } from '@/platform/statusBar';
import { initialInternetStatusRef } from '@/shell/launchRefs';
import { routeInFront } from '@/shell/navigationRef';
import { handleInterStatusChange } from '@/shell/useLoadWhenOnline';
import { waitWhile } from '@/shell/waitWhile';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { selectIsTryAgainCall } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';
import { reconnect } from './loadMissingData';
import type { FirstScreenControls } from './startUp';

const { dispatch, getState } = store;
const application = () => getState().applicationState;

/** Called when the phone has gone online or offline. */
const netInfoListener = (isConnected: boolean, screen: FirstScreenControls) => {
  dispatch(setCurrentActiveScreen(routeInFront()?.name ?? screen.name));
  if (!isConnected) return;
  statusBar.setDarkContent();
  void reconnect(screen);
};

/** Reloads app-wide data when the guest taps "Try again" on the offline bar. Screens reload their own data. */
const listenToTryAgain = (screen: FirstScreenControls) => {
  let wasTryingAgain = false;
  return store.subscribe(() => {
    const isTryingAgain = selectIsTryAgainCall(getState());
    const hasJustTapped = isTryingAgain && !wasTryingAgain;
    wasTryingAgain = isTryingAgain;
    if (hasJustTapped) void handleInterStatusChange({ innerFunction: () => reconnect(screen) });
  });
};

const isOutletLoading = ({ applicationState: state }: RootState) => state.isLoadingNearestOutLet || state.isLoadingMenu;

/**
 * If the restaurant's settings failed to load, other data is probably missing, too. Loads it as soon as the settings
 * have arrived, but first waits for an outlet or a menu that is still loading, so that it isn't requested twice.
 */
const listenToSettingsRecovery = (screen: FirstScreenControls) => {
  let haveSettingsFailed = false;
  return store.subscribe(() => {
    const { areSettingsOutdated, isLoadingRestaurantSettings } = application();
    if (areSettingsOutdated) {
      // Settings that are still outdated after their request has ended have failed to load.
      if (!isLoadingRestaurantSettings) haveSettingsFailed = true;
      return;
    }
    if (!haveSettingsFailed) return;
    haveSettingsFailed = false;
    void dispatch(waitWhile(isOutletLoading)).then(() => reconnect(screen));
  });
};

/**
 * Keeps the connection status in the store up to date, and loads missing data whenever the phone goes online. Returns
 * a function that stops listening.
 */
export const listenToConnection = (screen: FirstScreenControls) => {
  const endTryAgain = listenToTryAgain(screen);
  const endSettingsRecovery = listenToSettingsRecovery(screen);
  const endConnection = connectivity.listen((connection) => {
    initialInternetStatusRef.current = connection;
    if (connection.isInternetReachable !== null) dispatch(setIsInternetReachable(connection.isInternetReachable));
    // Ignore events that change nothing. The first one usually repeats the status that is already in the store.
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
