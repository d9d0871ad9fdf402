import { actionDispatcher } from '../actionDispatcher';
import type { AppThunk } from '../thunk';

export const setUserHasClubMembership = (isMember: boolean) =>
  actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', isMember);

/** Cancels a login that is waiting for its one-time password. */
export const clearOtpVarificationState = (): AppThunk => (dispatch, getState) => {
  if (getState().userState.loginMobileNo) dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
};
