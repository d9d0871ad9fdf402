import { actionDispatcher } from '../actionDispatcher';
import type { AppThunk } from '../thunk';

export const setUserHasClubMembership = (isMember: boolean) =>
  actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', isMember);

/** Ends a login that waits for its one-time password; does nothing when none does. */
export const clearOtpVarificationState = (): AppThunk => (dispatch, getState) => {
  if (getState().userState.loginMobileNo) dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
};
