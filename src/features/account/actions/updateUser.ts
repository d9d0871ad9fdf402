import { isSilence } from '@/api/answers';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CustomerRecord } from '@/constants/records/customer';
import { logUserDataForFbAnalytics } from '@/engage/analytics';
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
 * Updates the guest's profile. If that fails, shows an alert. Resolves to false if the server refuses the change or the
 * guest has logged out since, and to `undefined` if the server doesn't answer.
 */
export const updateUser =
  (requestData: ProfileUpdateRequest): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const isHere = watchPage();
    const reply = await appPutRequest<{ customer?: CustomerRecord }>(ApiEndpoints.update_user_info, requestData);
    // Ignore the response if the guest has logged out or someone else has logged in.
    if (selectAuthToken(getState()) !== authToken) return false;
    if (reply.success) dispatch(storeUpdate(requestData, reply.data.customer));
    else dispatch(handleUpdateUserError({ api_response: reply, requestData, isException: !reply.error, isHere }));
    // Without an answer, it isn't a refusal, because the server may still accept the same input later.
    return isSilence(reply) ? undefined : reply.success;
  };
