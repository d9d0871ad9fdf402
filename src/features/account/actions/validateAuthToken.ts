import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { shareRun } from '@/api/shareRun';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isLoginOver } from '../rules/isLoginOver';
import { forgetAccount } from './forgetAccount';
import { leaveOwnPages } from './leaveOwnPages';

const check = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = selectAuthToken(getState());
  if (!token) return;
  const reply = await appGetRequest(ApiEndpoints.verifyAuthToken);
  // The answer says nothing of a guest who has logged in since.
  const isRefused = isLoginOver(reply) || !(reply.success || reply.isNetworkError);
  if (!isRefused || selectAuthToken(getState()) !== token) return;
  dispatch(actionDispatcher('CLEAR_AUTH_DATA'));
  // Whoever logs in next may be somebody else: their dinner must not go to this guest's door.
  dispatch(forgetAccount());
  // The cart behind this sheet offers the login; a new address could only be refused.
  dispatch(toggleAddressSelectionModal(false));
  dispatch(leaveOwnPages());
};

const running = shareRun<void>();

/**
 * Ends a login that the server refuses, whatever its reason. Without a connection it holds. It may have ended elsewhere
 * while the guest is here: then many requests are refused at once, this one among them.
 */
export const validateAuthToken = (): AppThunk<Promise<void>> => (dispatch) => running.join(() => dispatch(check()));
