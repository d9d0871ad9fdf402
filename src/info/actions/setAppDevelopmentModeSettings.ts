import { delay } from 'es-toolkit/promise/delay';
import { forgetAccountAndTable } from '@/features/account/actions/forgetAccountAndTable';
import { logout } from '@/features/account/actions/logout';
import { appRestart } from '@/platform/appRestart';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleAppDevelopmentSettings } from '@/store/setters/modals';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { Payloads } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** Limits the wait for the old server, which may no longer answer. */
const logoutTimeout = 5000;
/** Leaves enough time to store the new settings. */
const restartDelay = 1500;

/** Switches to another server or restaurant. Logs out first, so that the new server never gets the guest's token. */
export const setAppDevelopmentModeSettings =
  (settings: Payloads['SET_APP_DEVELOPMENT_MODE_SETTINGS']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectIsLoggedIn(getState())) await waitAtMost(dispatch(logout()), logoutTimeout);
    if (selectIsLoggedIn(getState())) await dispatch(forgetAccountAndTable());
    dispatch(actionDispatcher('SET_APP_DEVELOPMENT_MODE_SETTINGS', settings));
    dispatch(toggleAppDevelopmentSettings({ isVisible: false }));
    await delay(restartDelay);
    appRestart.restart();
  };
