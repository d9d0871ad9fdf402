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
 * Asks for a one-time password: for the given number, or once more for the one that the last went to. The result is
 * "success", or the server's reason why not, which may be empty; nothing while another request is on its way.
 */
export const login =
  ({ mobileNumber, countryCallingCode }: LoginNumber = {}): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { isLoginInProcess, loginMobileNo, loginMobileNoCountryCallingCode } = getState().userState;
    if (isLoginInProcess) return undefined;
    const held = { mobile_number: loginMobileNo, country_code: loginMobileNoCountryCallingCode };
    const wanted = {
      mobile_number: mobileNumber || held.mobile_number,
      country_code: countryCallingCode || held.country_code,
    };

    dispatch(actionDispatcher('LOGIN_START'));
    const { success, error } = await appPostRequest(ApiEndpoints.login, wanted);
    if (success) {
      dispatch(actionDispatcher('LOGIN_COMPLETE', wanted));
      return 'success';
    }
    dispatch(actionDispatcher('LOGIN_ERROR'));
    // The password that was sent before still holds: whoever has it can go on.
    if (!mobileNumber) dispatch(actionDispatcher('LOGIN_COMPLETE', held));
    return error?.data?.errors?.token || error?.data?.message || '';
  };
