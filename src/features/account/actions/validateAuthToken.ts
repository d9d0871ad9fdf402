import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetAccount } from './forgetAccount';

/** Ends a login that the server refuses, whatever its reason. Without a connection it holds. */
export const validateAuthToken = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = selectAuthToken(getState());
  const reply = await appGetRequest(ApiEndpoints.verifyAuthToken);
  // The answer says nothing of a guest who has logged in since.
  if (reply.success || reply.isNetworkError || selectAuthToken(getState()) !== token) return;
  dispatch(actionDispatcher('CLEAR_AUTH_DATA'));
  // Whoever logs in next may be somebody else: their dinner must not go to this guest's door.
  dispatch(forgetAccount());
};
