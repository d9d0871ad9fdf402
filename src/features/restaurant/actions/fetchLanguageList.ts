import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import { DEFAULT_APP_LANGUAGE, DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import type { LanguageListEntry } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { replaceRemovedLanguage } from './replaceRemovedLanguage';

/** The app needs a language's code for the URLs of its requests, and its id to find the menu's translations. */
const isUsable = ({ language, language_id }: Partial<LanguageListEntry>) => Boolean(language && language_id);

const requestLanguages = keepAsking();

/** Fetches the languages to choose from. Also stores the id of English, which analytics always uses. */
export const fetchLanguageList = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_START'));
  const query = () => appGetRequest<{ languages?: LanguageListEntry[] }>(ApiEndpoints.fetch_language_list);
  await requestLanguages(query, ({ data }) => {
    const languages = data?.languages?.filter(isUsable);
    const english = languages?.find(({ language }) => language === DEFAULT_APP_LANGUAGE);
    const eventLanguageId = english?.language_id ?? DEFAULT_APP_LANGUAGE_ID;
    dispatch(actionDispatcher('SET_EVENT_APP_LANGUAGE', { eventLanguageId }));
    dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_COMPLETE', languages));
    void dispatch(replaceRemovedLanguage());
  });
};
