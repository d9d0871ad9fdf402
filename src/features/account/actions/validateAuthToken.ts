import { isLoginExpired } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { shareRun } from '@/api/shareRun';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetAccount } from './forgetAccount';
import { leaveAccountPagesIfLoggedOut } from './leaveAccountPagesIfLoggedOut';

const check = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = selectAuthToken(getState());
  if (!token) return;
  const reply = await appGetRequest(ApiEndpoints.verifyAuthToken);
  // An HTML error page is reported as a network error, but the status 401 still means that the login has expired.
  const isRefused = isLoginExpired(reply) || (!reply.success && !reply.isNetworkError);
  // Don't log out a guest who has logged in again since the request was sent.
  if (!isRefused || selectAuthToken(getState()) !== token) return;
  dispatch(actionDispatcher('CLEAR_AUTH_DATA'));
  // Someone else may log in next, and their order must not go to this guest's address.
  dispatch(forgetAccount());
  // Close the address sheet, because addresses can't be saved without a login. The cart behind it lets guests log in.
  dispatch(toggleAddressSelectionModal(false));
  dispatch(leaveAccountPagesIfLoggedOut());
};

const running = shareRun<void>();

/**
 * Checks the guest's login. Logs them out if the server rejects the login or reports an error, but not if there is no
 * connection. Simultaneous calls share one request, because an expired login makes many requests fail at once.
 */
export const validateAuthToken = (): AppThunk<Promise<void>> => (dispatch) => running.join(() => dispatch(check()));
