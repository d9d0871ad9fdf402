import { actionDispatcher } from '../actionDispatcher';
import { ActionTypes } from '../actionTypes';
import type { AppThunk } from '../thunk';

export const setUserHasClubMembership = (isMember: boolean) =>
  actionDispatcher(ActionTypes.SET_USER_HAS_CLUB_MEMBERSHIP, isMember);

/** Ends a login that waits for its one-time password; does nothing when none does. */
export const clearOtpVarificationState = (): AppThunk => (dispatch, getState) => {
  if (getState().userState.loginMobileNo) dispatch(actionDispatcher(ActionTypes.CLEAR_OTP_VARIFICATION_STATE));
};
