import { report } from '@/api/report';
import type { ApiFailure } from '@/api/results';
import { label } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import type { ProfileUpdateRequest } from '../rules/profile';

interface FailedUpdate {
  api_response: ApiFailure;
  requestData: ProfileUpdateRequest;
  /** True if there was no response. */
  isException: boolean;
  /** Returns true while the guest is still on the page where they saved. */
  isStillOnPage: () => boolean;
}

/** The server's status code if the guest has to log in again before this change. */
const NEEDS_LOGIN = 406;

/** Goes back one screen, unless the guest has already left the page. */
const leave =
  (isStillOnPage: () => boolean): AppThunk =>
  (dispatch) => {
    if (isStillOnPage() && navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
    dispatch(actionDispatcher('UPDATE_USER_FAILURE'));
  };

const logInAgain =
  (isStillOnPage: () => boolean): AppThunk =>
  (dispatch) => {
    dispatch(setLoginNextScreen('profile'));
    dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
    dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
    dispatch(leave(isStillOnPage));
  };

const messageOf = ({ error }: ApiFailure) =>
  [...Object.values(error?.data?.errors ?? {}), error?.data?.message].filter(Boolean).join(',');

/** Tells the guest why their profile wasn't saved. Every button in the alert then goes back one screen. */
export const handleUpdateUserError =
  ({ api_response, requestData, isException, isStillOnPage }: FailedUpdate): AppThunk =>
  (dispatch) => {
    const sentFields = Object.fromEntries(Object.keys(requestData).map((field) => [field, true]));
    report('handleUpdateUserError', api_response.msg, { ...sentFields, isException });
    // The body says that the update has worked, although the status code doesn't.
    if (api_response.error?.data?.success) return;

    const needsLogin = api_response.statusCode === NEEDS_LOGIN;
    showAppAlert({
      title: label('update_user', 'update'),
      message: messageOf(api_response) || label('update_user_error'),
      noOfButtons: needsLogin ? 2 : 1,
      positiveButtonTitle: label('login'),
      onPressOk: () => dispatch(needsLogin ? logInAgain(isStillOnPage) : leave(isStillOnPage)),
      onPressCancel: () => dispatch(leave(isStillOnPage)),
    });
  };
