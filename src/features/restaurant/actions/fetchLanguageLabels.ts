import { delay } from 'es-toolkit/promise/delay';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { requiredTimeout } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { dispatchAPIResponse } from '@/store/dispatchAPIResponse';
import { selectLanguageLabels } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

const requestLabels = keepAsking();

/**
 * Fetches the app's labels in the guest's language. The current ones stay until the server answers. Resolves to false
 * if the first request fails, but keeps trying.
 */
export const fetchLanguageLabels = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_LANGUAGE_LABELS_START'));
  const query = () => appGetRequest(ApiEndpoints.fetch_language_labels, { isRetry: true });
  const { success } = await requestLabels(query, (api_response) =>
    dispatchAPIResponse({
      api_response,
      success_response_key: 'language_labels',
      success_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
      // Without a payload, this action keeps the current labels and only ends the loading state.
      failure_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
    }),
  );
  return success;
};

/**
 * Fetches the labels after the language has changed. Shows an alert if they are still missing after several retries.
 */
export const fetchNewLabels = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const oldLabels = selectLanguageLabels(getState());
  if (await dispatch(fetchLanguageLabels())) return;
  await delay(requiredTimeout);
  // A retry has loaded the new labels in the meantime.
  if (selectLanguageLabels(getState()) !== oldLabels) return;
  showAppAlert({
    message: label('language_not_loaded', 'The language could not be changed.'),
    noOfButtons: 2,
    positiveButtonTitle: label('try_again', 'Try again'),
    onPressOk: () => void dispatch(fetchNewLabels()),
  });
};

/** Requests the labels of the welcome screen. Has no effect, because the store ignores the response. */
export const fetchWelcomeText = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_WELCOME_TEXT_START'));
  const { data } = await appGetRequest<{ welcome_screen_labels?: unknown }>(ApiEndpoints.fetch_welcome_text);
  if (data) dispatch(actionDispatcher('FETCH_WELCOME_TEXT_COMPLETE', data.welcome_screen_labels));
};
