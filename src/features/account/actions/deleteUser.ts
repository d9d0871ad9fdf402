import { isLoginExpired, isSilence } from '@/api/answers';
import { appDeleteRequest, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetAccount } from './forgetAccount';

const outcomeOf = async (reply: ApiResult): Promise<'deleted' | 'login expired' | 'failed'> => {
  if (reply.success) return 'deleted';
  // If the server refuses because the login had already expired, the account still exists.
  if (!isSilence(reply)) return isLoginExpired(reply) ? 'login expired' : 'failed';
  // If the response is lost, check the login instead, because the server ends it together with the account.
  return isLoginExpired(await appGetRequest(ApiEndpoints.verifyAuthToken)) ? 'deleted' : 'failed';
};

/** Deletes the guest's account. If that fails, shows an alert and resolves to false. */
export const deleteUser = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const reply = await appDeleteRequest(ApiEndpoints.delete_customer());
  const outcome = await outcomeOf(reply);

  // Don't log out a guest who has logged in since. `null` only means that the old login has already ended.
  const currentToken = selectAuthToken(getState());
  if (currentToken !== null && currentToken !== authToken) return reply.success;
  if (outcome !== 'failed') {
    dispatch(forgetAccount());
    dispatch(setUsersSessionDetail({ data: null }));
  }
  if (outcome === 'deleted') return true;
  showAppAlert({
    title: label('error_while_deleting', 'error_while_deleting'),
    message: reply.error?.data?.message || label('error_while_deleting_desc', 'error_while_deleting_desc'),
  });
  return false;
};
