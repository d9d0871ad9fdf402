import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { handleAppUpdate } from '@/engage/actions/handleAppUpdate';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { isOutletChosen } from '@/features/outlets/actions/outletRuns';
import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { fetchLanguageList } from '@/features/restaurant/actions/fetchLanguageList';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { fetchRestaurantSettings } from '@/features/restaurant/actions/fetchRestaurantSettings';
import { CodePushCheckingStatus, hasStartedOfflineRef } from '@/shell/launchRefs';
import { waitAtMost } from '@/shell/waitAtMost';
import { store } from '@/store/store';
import { chooseOutletAndOpenLaunchLink } from './chooseOutletAndOpenLaunchLink';
import { checkForForcedUpdate } from './forcedUpdate';
import { type FirstScreenControls, installUpdateOnFirstVisit, setAppInitDefaults } from './startUp';

const { dispatch, getState } = store;
const application = () => getState().applicationState;
const isEmpty = (value: object | null | undefined) => !value || Object.keys(value).length === 0;

const startRun = newestRun();

/**
 * Loads everything that couldn't be loaded at launch. Waits at most two seconds for each step before starting the next
 * one. Stops if it is called again, for example because the phone has lost its connection and reconnected.
 */
const initiateApiCallsOnNetworkStatusChange = async (screen: FirstScreenControls) => {
  const isNewest = startRun();
  const tracking = application().intro_tracking_data;
  const isReturning = isIntroCompleted(tracking);
  const hasOutlet = isOutletChosen(getState());

  void setAppInitDefaults();
  if (isReturning) void dispatch(handleAppUpdate());
  if (isReturning && hasStartedOfflineRef.current) void checkForForcedUpdate();
  if (!getState().userState.userDeviceId) void dispatch(registerDevice());

  /** Skips the step if a newer call has taken over. */
  const loadIf = async (isMissing: boolean, load: () => Promise<unknown>) => {
    if (isMissing && isNewest()) await waitAtMost(load());
  };
  await loadIf(!isReturning && !CodePushCheckingStatus.current, () => installUpdateOnFirstVisit(screen));
  // Until the guest has chosen a language, the language screen loads the list itself.
  const hasChosenLanguage = Boolean(tracking?.languageScreen);
  await loadIf(hasChosenLanguage && isEmpty(application().languageList), () => dispatch(fetchLanguageList()));
  await loadIf(isEmpty(application().languageLabels), () => dispatch(fetchLanguageLabels()));
  await loadIf(application().areSettingsOutdated, () => dispatch(fetchRestaurantSettings()));
  // Offline, choosing an outlet would only ask for a location and cover the "Try again" bar.
  const isConnected = Boolean(application().is_app_connected_to_internet);
  const isMenuMissing = !hasOutlet || !application().menu;
  await loadIf(isConnected && isMenuMissing, chooseOutletAndOpenLaunchLink);
  // Choosing the first outlet already loads the number of offers.
  await loadIf(hasOutlet, () => dispatch(fetchOffersCount()));
  if (!isNewest()) return;

  void dispatch(fetchSavedAddressList());
  if (isEmpty(application().restaurantLegals)) void dispatch(fetchRestaurantLegals());
  // The list that was stored during the last visit may contain languages that have been removed.
  if (hasChosenLanguage && hasStartedOfflineRef.current) void dispatch(fetchLanguageList());
  hasStartedOfflineRef.current = false;
};

export const reconnect = (screen: FirstScreenControls) =>
  initiateApiCallsOnNetworkStatusChange(screen).catch((error) => report('reconnect', error));
