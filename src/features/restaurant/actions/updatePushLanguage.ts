import { appPatchRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { LanguageListEntry } from '@/constants/records/outlet';
import { subScribeUnSubScribeForFirebaseMessaging } from '@/engage/actions/pushTopics';
import { selectLanguageList } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

export type ChosenLanguage = Pick<LanguageListEntry, 'language' | 'language_id'>;

/** Changes the language of push messages. The app changes its own language even if this fails. */
export const updatePushLanguage =
  (deviceId: number, { language, language_id }: ChosenLanguage): AppThunk<Promise<void>> =>
  async (_, getState) => {
    subScribeUnSubScribeForFirebaseMessaging({ language, languageList: selectLanguageList(getState()) });
    await appPatchRequest(ApiEndpoints.change_language(deviceId), { language_id });
  };
