import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isLoginOver } from '../rules/isLoginOver';
import { ensureDeviceId } from './ensureDeviceId';
import { forgetAccountAndTable } from './forgetAccountAndTable';

/** Tells whether the login has ended at the server. If not, the guest stays logged in. */
export const logout = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { authToken } = getState().userState;
  const deviceId = await dispatch(ensureDeviceId());
  if (!deviceId) return false;
  const reply = await appPostRequest(ApiEndpoints.logout(deviceId));
  const isLoggedOut = reply.success || isLoginOver(reply);
  // The answer says nothing of a guest who has logged in since.
  if (isLoggedOut && selectAuthToken(getState()) === authToken) await dispatch(forgetAccountAndTable());
  return isLoggedOut;
};
