import { appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { DEFAULT_APP_LANGUAGE, DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import type { LanguageListEntry } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { dispatchAPIResponse } from '@/store/dispatchAPIResponse';
import type { AppThunk } from '@/store/thunk';

/** The languages to choose from. Analytics speaks English, under the number that English has here. */
export const fetchLanguageList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher(ActionTypes.FETCH_LANGUAGE_LIST_START));
  const reply = await currentReply(getState, () =>
    appGetRequest<{ languages?: LanguageListEntry[] | null }>(ApiEndpoints.fetch_language_list),
  );
  const english = reply.data?.languages?.find(({ language }) => language === DEFAULT_APP_LANGUAGE);
  const eventLanguageId = english?.language_id ?? DEFAULT_APP_LANGUAGE_ID;
  dispatch(actionDispatcher(ActionTypes.SET_EVENT_APP_LANGUAGE, { eventLanguageId }));
  dispatchAPIResponse({
    api_response: reply,
    success_response_key: 'languages',
    success_action: ActionTypes.FETCH_LANGUAGE_LIST_COMPLETE,
    failure_action: ActionTypes.FETCH_LANGUAGE_LIST_COMPLETE,
  });
};
