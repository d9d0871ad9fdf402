import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { continueAfterLogin } from './continueAfterLogin';
import { type LoginOutcome, otpVerification } from './otpVerification';

/**
 * Logs the guest in with a one-time password, and then opens the page that they logged in for, unless they have closed
 * the login sheet.
 */
export const logInWithCode =
  (otp: string): AppThunk<Promise<LoginOutcome>> =>
  async (dispatch, getState) => {
    const outcome = await dispatch(otpVerification({ otp }));
    if (outcome !== 'loggedIn') return outcome;
    dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
    if (!getState().uiModalsState.isShowLoginModal) return outcome;
    dispatch(toggleLoginModal({ isVisible: false, number: '', countryCode: '' }));
    dispatch(continueAfterLogin());
    return outcome;
  };
