import { appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { dispatchAPIResponse } from '@/store/dispatchAPIResponse';
import type { AppThunk } from '@/store/thunk';

/**
 * All texts of the app in the guest's language. Those that are held stay when the server does not answer. Resolves to
 * whether it has.
 */
export const fetchLanguageLabels = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_LANGUAGE_LABELS_START'));
  const api_response = await currentReply(getState, () =>
    appGetRequest(ApiEndpoints.fetch_language_labels, { isRetry: true }),
  );
  dispatchAPIResponse({
    api_response,
    success_response_key: 'language_labels',
    success_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
    failure_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
  });
  return api_response.success;
};

/** After a change of language: the guest is told when the app still speaks the one before. */
export const fetchNewLabels = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (await dispatch(fetchLanguageLabels())) return;
  showAppAlert({
    message: label('language_not_loaded', 'The app could not change its language.'),
    noOfButtons: 2,
    positiveButtonTitle: label('try_again', 'Try again'),
    onPressOk: () => void dispatch(fetchNewLabels()),
  });
};

/** The texts of the welcome screen. Nothing keeps them so far. */
export const fetchWelcomeText = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_WELCOME_TEXT_START'));
  const { data } = await appGetRequest<{ welcome_screen_labels?: unknown }>(ApiEndpoints.fetch_welcome_text);
  if (data) dispatch(actionDispatcher('FETCH_WELCOME_TEXT_COMPLETE', data.welcome_screen_labels));
};
