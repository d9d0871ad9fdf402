import { newestRun } from '@/api/newestRun';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchRestaurantSettings } from './fetchRestaurantSettings';
import { type ChosenLanguage, updatePushLanguage } from './updatePushLanguage';

const startChoice = newestRun();

/**
 * Changes the app's language, unless the guest chooses another one in the meantime. Afterwards, the caller has to
 * reload the app's labels and the menu.
 */
export const setAppLanguage =
  ({ language, language_id }: ChosenLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = startChoice();
    const deviceId = selectUserDeviceId(getState());
    if (deviceId) {
      await waitAtMost(dispatch(updatePushLanguage(deviceId, { language, language_id })));
    } else {
      // The server gets the language once the phone is registered.
      void dispatch(registerDevice());
    }
    // The guest has already chosen another language.
    if (!isLatest()) return;
    const isNewLanguage = language !== selectLanguage(getState());
    dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: language, languageId: language_id }));
    // The settings contain text from the restaurant, which has to be in the new language.
    if (isNewLanguage) void dispatch(fetchRestaurantSettings());
  };
