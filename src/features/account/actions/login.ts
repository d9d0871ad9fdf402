import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface LoginNumber {
  /** Without the calling code. */
  mobileNumber?: string;
  countryCallingCode?: string;
}

/**
 * Requests a one-time password for a phone number, or for the previous number if none is given. Resolves to "success"
 * or to the server's error message, which may be empty. Resolves to `undefined` if another request is still running.
 */
export const login =
  ({ mobileNumber, countryCallingCode }: LoginNumber = {}): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { isLoginInProcess, loginMobileNo, loginMobileNoCountryCallingCode } = getState().userState;
    if (isLoginInProcess) return undefined;
    const previous = { mobile_number: loginMobileNo, country_code: loginMobileNoCountryCallingCode };
    const requested = {
      mobile_number: mobileNumber || previous.mobile_number,
      country_code: countryCallingCode || previous.country_code,
    };

    dispatch(actionDispatcher('LOGIN_START'));
    const { success, error } = await appPostRequest(ApiEndpoints.login, requested);
    if (success) {
      dispatch(actionDispatcher('LOGIN_COMPLETE', requested));
      return 'success';
    }
    dispatch(actionDispatcher('LOGIN_ERROR'));
    // `LOGIN_ERROR` clears the number. After a failed resend, restore it, because the previous password is still valid.
    if (!mobileNumber) dispatch(actionDispatcher('LOGIN_COMPLETE', previous));
    return error?.data?.errors?.token || error?.data?.message || '';
  };
