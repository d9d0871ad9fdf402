import { handleNotificationPermission } from '@/engage/actions/push';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { fetchRestaurantSettings } from '@/features/restaurant/actions/fetchRestaurantSettings';
import { setAppLanguage } from '@/features/restaurant/actions/setAppLanguage';
import type { ChosenLanguage } from '@/features/restaurant/actions/updatePushLanguage';
import { notificationPermissionRef } from '@/shell/launchRefs';
import { navigationRef } from '@/shell/navigationRef';
import {
  selectHasSettings,
  selectIsFirstRunOver,
  selectLanguage,
  selectOutletCount,
} from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { areNotificationsAllowed } from '../rules/areNotificationsAllowed';
import { finishFirstRun } from './finishFirstRun';
import { trackIntroScreenNavigation } from './trackIntroScreenNavigation';

/** Loads the restaurant's settings if they are missing. The next screen depends on the number of outlets. */
const loadSettings = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectHasSettings(getState())) await dispatch(fetchRestaurantSettings());
  return selectHasSettings(getState());
};

const changeLanguage =
  (language: ChosenLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewLanguage = language.language !== selectLanguage(getState());
    // New guests who can choose between outlets don't have one yet.
    const hasOutlet = selectOutletCount(getState()) <= 1 || selectIsFirstRunOver(getState());
    await dispatch(setAppLanguage(language));
    void dispatch(fetchLanguageLabels());
    // The stored outlet is still in the old language.
    if (isNewLanguage && hasOutlet) {
      void dispatch(fetchOutLet({ userLatLong: selectUserLatLong(getState()) }));
    }
  };

/**
 * Sets the app's language and opens the next screen. Resolves to false if the restaurant's settings can't be loaded.
 */
export const confirmLanguage =
  (language: ChosenLanguage): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(loadSettings()))) return false;
    const permission =
      notificationPermissionRef.current ?? (await handleNotificationPermission().catch(() => undefined));
    void dispatch(changeLanguage(language));
    trackIntroScreenNavigation({ screenName: 'languageScreen', isRegistrationComplete: false });

    // After the first run, guests only get here through a link, so they return to home.
    if (selectIsFirstRunOver(getState())) finishFirstRun();
    else if (!areNotificationsAllowed(permission)) navigationRef.navigate('ios-notification-permission');
    else if (selectOutletCount(getState()) > 1) navigationRef.navigate('outlet-selection-method-screen');
    else finishFirstRun();
    return true;
  };
