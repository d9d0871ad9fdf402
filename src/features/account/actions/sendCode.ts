import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import type { AppThunk } from '@/store/thunk';
import { nationalNumber, type PhoneNumber } from '../rules/phoneNumber';
import { login } from './login';

/**
 * Sends a one-time password. Tells whether it is on its way. If not the guest hears why, unless they have closed the login
 * meanwhile.
 */
export const sendCode =
  ({ mobileNumber, callingCode }: PhoneNumber): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // The field keeps a 0 that stands first once the digits before it are deleted.
    const number = nationalNumber(callingCode, mobileNumber, false);
    const outcome = await dispatch(login({ mobileNumber: number, countryCallingCode: callingCode }));
    if (outcome === 'success') return true;
    if (getState().uiModalsState.isShowLoginModal)
      showAppAlert({
        title: label('login_error_title', 'Login Error'),
        message: outcome || label('something_is_wrong_try_again_later'),
      });
    return false;
  };
