import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { continueAfterLogin } from './continueAfterLogin';
import { otpVerification } from './otpVerification';

/**
 * Logs the guest in with a one-time password, and then opens the page that they logged in for, unless they have closed
 * the login sheet. Resolves to the result of `otpVerification`.
 */
export const logInWithCode =
  (otp: string): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const isVerified = await dispatch(otpVerification({ otp }));
    if (!isVerified) return isVerified;
    dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
    if (!getState().uiModalsState.isShowLoginModal) return true;
    dispatch(toggleLoginModal({ isVisible: false, number: '', countryCode: '' }));
    dispatch(continueAfterLogin());
    return true;
  };
