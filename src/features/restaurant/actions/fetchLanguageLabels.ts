import { delay } from 'es-toolkit/promise/delay';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { requiredTimeout } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { dispatchAPIResponse } from '@/store/dispatchAPIResponse';
import { selectLanguageLabels } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

const askForLabels = keepAsking();

/**
 * All texts of the app in the guest's language. Those that are held stay until the server answers. Resolves to whether
 * it has at once.
 */
export const fetchLanguageLabels = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_LANGUAGE_LABELS_START'));
  const ask = () => appGetRequest(ApiEndpoints.fetch_language_labels, { isRetry: true });
  const { success } = await askForLabels(ask, (api_response) =>
    dispatchAPIResponse({
      api_response,
      success_response_key: 'language_labels',
      success_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
      failure_action: 'FETCH_LANGUAGE_LABELS_COMPLETE',
    }),
  );
  return success;
};

/** After a change of language: the guest is told when the app still speaks the one before, though it has asked again. */
export const fetchNewLabels = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = selectLanguageLabels(getState());
  if (await dispatch(fetchLanguageLabels())) return;
  await delay(requiredTimeout);
  if (selectLanguageLabels(getState()) !== before) return;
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
