import { isSilence } from '@/api/answers';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CustomerRecord } from '@/constants/records/customer';
import { logUserDataForFbAnalytics } from '@/engage/actions/analytics';
import { watchPage } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken, selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import type { ProfileUpdateRequest } from '../rules/profile';
import { handleUpdateUserError } from './handleUpdateUserError';

const storeUpdate =
  (request: ProfileUpdateRequest, updated?: CustomerRecord): AppThunk =>
  (dispatch, getState) => {
    const current = selectUserData(getState());
    const { mobile_number = current?.mobile_number, country_code = current?.country_code } = request;
    if (mobile_number !== current?.mobile_number) dispatch(actionDispatcher('IS_UPDATED_MOBILE_NO_VERIFICATION', true));
    const userData = updated ?? current;
    void logUserDataForFbAnalytics(userData);
    dispatch(
      actionDispatcher('UPDATE_USER_SUCCESS', {
        userData,
        loginMobileNo: mobile_number ?? null,
        loginMobileNoCountryCallingCode: country_code ?? null,
      }),
    );
  };

/**
 * Updates the guest's profile. If that fails, shows an alert. Resolves to true if the server has saved the change, to
 * `undefined` if it hasn't answered, and otherwise to false.
 */
export const updateUser =
  (requestData: ProfileUpdateRequest): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const isStillOnPage = watchPage();
    const reply = await appPutRequest<{ customer?: CustomerRecord }>(ApiEndpoints.update_user_info, requestData);
    // The guest has logged out in the meantime, or someone else has logged in.
    if (selectAuthToken(getState()) !== authToken) return false;
    if (reply.success) {
      dispatch(storeUpdate(requestData, reply.data.customer));
      return true;
    }
    dispatch(handleUpdateUserError({ api_response: reply, requestData, isException: !reply.error, isStillOnPage }));
    // The error page of an overloaded server doesn't mean that the change was refused.
    return isSilence(reply) ? undefined : false;
  };
