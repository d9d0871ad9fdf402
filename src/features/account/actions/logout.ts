import { isLoginExpired } from '@/api/answers';
import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { ensureDeviceId } from './ensureDeviceId';
import { forgetAccountAndTable } from './forgetAccountAndTable';

/** Logs the guest out. Resolves to false if the server doesn't confirm it. The guest then stays logged in. */
export const logout = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { authToken } = getState().userState;
  const deviceId = await dispatch(ensureDeviceId());
  if (!deviceId) return false;
  const reply = await appPostRequest(ApiEndpoints.logout(deviceId));
  const isLoggedOut = reply.success || isLoginExpired(reply);
  // Don't log out a guest who has logged in since.
  if (isLoggedOut && selectAuthToken(getState()) === authToken) await dispatch(forgetAccountAndTable());
  return isLoggedOut;
};
