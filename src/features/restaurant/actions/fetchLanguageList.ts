import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import { DEFAULT_APP_LANGUAGE, DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import type { LanguageListEntry } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { leaveLostLanguage } from './leaveLostLanguage';

/** The code stands in the address of every request, and the number finds the texts of the menu. */
const isUsable = ({ language, language_id }: Partial<LanguageListEntry>) => Boolean(language && language_id);

const askForLanguages = keepAsking();

/** The languages to choose from. Analytics speaks English, under the number that English has here. */
export const fetchLanguageList = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_START'));
  const ask = () => appGetRequest<{ languages?: LanguageListEntry[] }>(ApiEndpoints.fetch_language_list);
  await askForLanguages(ask, ({ data }) => {
    const languages = data?.languages?.filter(isUsable);
    const english = languages?.find(({ language }) => language === DEFAULT_APP_LANGUAGE);
    const eventLanguageId = english?.language_id ?? DEFAULT_APP_LANGUAGE_ID;
    dispatch(actionDispatcher('SET_EVENT_APP_LANGUAGE', { eventLanguageId }));
    dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_COMPLETE', languages));
    void dispatch(leaveLostLanguage());
  });
};
