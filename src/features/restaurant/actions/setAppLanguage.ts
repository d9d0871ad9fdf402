import { newestRun } from '@/api/newestRun';
import { registerDevice } from '@/features/account/actions/registerDevice';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchRestaurantSettings } from './fetchRestaurantSettings';
import { type ChosenLanguage, tellLanguage } from './tellLanguage';

const startChoice = newestRun();

/** Resolves once the app has changed its language; the texts of screens and dishes have to be fetched then. */
export const setAppLanguage =
  ({ language, language_id }: ChosenLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = startChoice();
    const deviceId = selectUserDeviceId(getState());
    if (deviceId) await waitAtMost(dispatch(tellLanguage(deviceId, { language, language_id })));
    // The server hears of the language as soon as it knows the phone.
    else void dispatch(registerDevice());
    // A guest who has chosen again meanwhile means the later one.
    if (!isLatest()) return;
    const isAnother = language !== selectLanguage(getState());
    dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: language, languageId: language_id }));
    // The restaurant's own words are among them: what the kitchen asks, what is shared.
    if (isAnother) void dispatch(fetchRestaurantSettings());
  };
