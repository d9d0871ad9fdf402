import { handleNotificationPermission } from '@/engage/push';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { fetchRestaurantSettings } from '@/features/restaurant/actions/fetchRestaurantSettings';
import { setAppLanguage } from '@/features/restaurant/actions/setAppLanguage';
import type { ChosenLanguage } from '@/features/restaurant/actions/tellLanguage';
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
import { isAllowed } from '../rules/isAllowed';
import { finishFirstRun } from './finishFirstRun';
import { trackIntroScreenNavigation } from './trackIntroScreenNavigation';

/** The settings say how many outlets there are, and so what comes next. A start without connection has none yet. */
const loadSettings = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectHasSettings(getState())) await dispatch(fetchRestaurantSettings());
  return selectHasSettings(getState());
};

const changeLanguage =
  (language: ChosenLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAnother = language.language !== selectLanguage(getState());
    const hasOutlet = selectOutletCount(getState()) <= 1 || selectIsFirstRunOver(getState());
    await dispatch(setAppLanguage(language));
    void dispatch(fetchLanguageLabels());
    // Its texts are in the language of before. New guests of several outlets get one later.
    if (isAnother && hasOutlet) {
      void dispatch(fetchOutLet({ userLatLong: selectUserLatLong(getState()) }));
    }
  };

/** Makes the language the app's own and goes on. False: the restaurant can't be reached, and the guest stays. */
export const confirmLanguage =
  (language: ChosenLanguage): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(loadSettings()))) return false;
    const permission =
      notificationPermissionRef.current ?? (await handleNotificationPermission().catch(() => undefined));
    void dispatch(changeLanguage(language));
    trackIntroScreenNavigation({ screenName: 'languageScreen', isRegistrationComplete: false });

    // A link has brought them here.
    if (selectIsFirstRunOver(getState())) finishFirstRun();
    else if (!isAllowed(permission)) navigationRef.navigate('ios-notification-permission');
    else if (selectOutletCount(getState()) > 1) navigationRef.navigate('outlet-selection-method-screen');
    else finishFirstRun();
    return true;
  };
