import { isSilence } from '@/api/answers';
import { appDeleteRequest, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isLoginOver } from '../rules/isLoginOver';
import { forgetAccount } from './forgetAccount';

/** Deletes the guest's account. Tells whether it is gone; if not, the guest has been told why. */
export const deleteUser = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const reply = await appDeleteRequest(ApiEndpoints.delete_customer());
  const { success, error } = reply;
  // Without an answer nobody knows whether there still is an account: its login tells.
  const isLost = isSilence(reply);
  const hasEnded = success || isLoginOver(isLost ? await appGetRequest(ApiEndpoints.verifyAuthToken) : reply);
  // The answer says nothing of a guest who has logged in since. The login that it ends may be over already.
  if (![authToken, null].includes(selectAuthToken(getState()))) return success;
  if (hasEnded) {
    dispatch(forgetAccount());
    dispatch(setUsersSessionDetail({ data: null }));
  }
  const isDeleted = success || (isLost && hasEnded);
  if (!isDeleted)
    showAppAlert({
      title: label('error_while_deleting', 'error_while_deleting'),
      message: error?.data?.message || label('error_while_deleting_desc', 'error_while_deleting_desc'),
    });
  return isDeleted;
};
