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
    const held = selectUserData(getState());
    const { mobile_number = held?.mobile_number, country_code = held?.country_code } = request;
    if (mobile_number !== held?.mobile_number) dispatch(actionDispatcher('IS_UPDATED_MOBILE_NO_VERIFICATION', true));
    const userData = updated ?? held;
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
 * Changes the guest's profile. Tells whether the server agreed, and nothing when it has not answered. Unless it agreed the
 * guest has been told.
 */
export const updateUser =
  (requestData: ProfileUpdateRequest): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const isHere = watchPage();
    const reply = await appPutRequest<{ customer?: CustomerRecord }>(ApiEndpoints.update_user_info, requestData);
    // Another guest's profile is none of this answer's business.
    if (selectAuthToken(getState()) !== authToken) return false;
    if (reply.success) dispatch(storeUpdate(requestData, reply.data.customer));
    else dispatch(handleUpdateUserError({ api_response: reply, requestData, isException: !reply.error, isHere }));
    return isSilence(reply) ? undefined : reply.success;
  };
