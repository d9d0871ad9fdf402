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
 * Loads whatever the launch couldn't. Each step checks what is still missing, and the next one starts after two seconds
 * at the latest. Stops if it is called again, for example because the phone has reconnected again.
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
  if (tracking?.languageScreen && hasStartedOfflineRef.current) void dispatch(fetchLanguageList());
  hasStartedOfflineRef.current = false;
};

export const reconnect = (screen: FirstScreenControls) =>
  initiateApiCallsOnNetworkStatusChange(screen).catch((error) => report('reconnect', error));
