import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import type { AppThunk } from '@/store/thunk';
import { numberToSend, type PhoneNumber } from '../rules/phoneNumber';
import { login } from './login';

/**
 * Requests a one-time password for a login. If that fails, resolves to false and shows an alert, unless the guest has
 * closed the login.
 */
export const requestLoginCode =
  (number: PhoneNumber): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outcome = await dispatch(
      login({ mobileNumber: numberToSend(number), countryCallingCode: number.callingCode }),
    );
    if (outcome === 'success') return true;
    if (getState().uiModalsState.isShowLoginModal)
      showAppAlert({
        title: label('login_error_title', 'Login Error'),
        message: outcome || label('something_is_wrong_try_again_later'),
      });
    return false;
  };
