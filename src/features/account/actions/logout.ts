import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetGuest } from './forgetGuest';
import { knownDevice } from './knownDevice';

/** Tells whether the server agreed. If not, the guest stays logged in. */
export const logout = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { authToken } = getState().userState;
  const deviceId = await dispatch(knownDevice());
  if (!deviceId) return false;
  const { success } = await appPostRequest(ApiEndpoints.logout(deviceId));
  // The answer says nothing of a guest who has logged in since.
  if (success && selectAuthToken(getState()) === authToken) await dispatch(forgetGuest());
  return success;
};
