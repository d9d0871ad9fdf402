import { appDeleteRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import type { AppThunk } from '@/store/thunk';
import { forgetAccount } from './forgetAccount';

/** Deletes the guest's account. Tells whether it is gone. */
export const deleteUser = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { success, isNetworkError, error } = await appDeleteRequest(ApiEndpoints.delete_customer());
  if (success) {
    await dispatch(forgetAccount());
    dispatch(actionDispatcher(ActionTypes.UPDATED_ORDERS_FOR_RATINGS, []));
    dispatch(setUsersSessionDetail({ data: null }));
  } else if (!isNetworkError && !error) {
    showAppAlert({
      title: label('error_while_deleting', 'error_while_deleting'),
      message: label('error_while_deleting_desc', 'error_while_deleting_desc'),
    });
  }
  return success;
};
