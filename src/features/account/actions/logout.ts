import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetGuest } from './forgetGuest';

/** Tells whether the server agreed. If not, the guest stays logged in. */
export const logout = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { authToken, userDeviceId } = getState().userState;
  const { success } = await appPostRequest(ApiEndpoints.logout(userDeviceId ?? ''));
  // The answer says nothing of a guest who has logged in since.
  if (success && selectAuthToken(getState()) === authToken) await dispatch(forgetGuest());
  return success;
};
