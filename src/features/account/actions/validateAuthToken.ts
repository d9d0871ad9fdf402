import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isLoginOver } from '../rules/isLoginOver';
import { forgetAccount } from './forgetAccount';

/** Ends a login that the server refuses, whatever its reason. Without a connection it holds. */
export const validateAuthToken = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = selectAuthToken(getState());
  const reply = await appGetRequest(ApiEndpoints.verifyAuthToken);
  // The answer says nothing of a guest who has logged in since.
  const isRefused = isLoginOver(reply) || !(reply.success || reply.isNetworkError);
  if (!isRefused || selectAuthToken(getState()) !== token) return;
  dispatch(actionDispatcher('CLEAR_AUTH_DATA'));
  // Whoever logs in next may be somebody else: their dinner must not go to this guest's door.
  dispatch(forgetAccount());
};
