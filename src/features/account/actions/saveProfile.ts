import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isNumberChanged, type ProfileInputs, profileUpdate } from '../rules/profile';
import { updateUser } from './updateUser';

interface SavedProfile {
  /** Also when there was nothing to change. */
  isSaved: boolean;
  /** The server does not take what was typed. Without an answer it may yet do so. */
  isRefused: boolean;
  /** The guest has to prove that the new number is theirs. */
  hasNewNumber: boolean;
}

/** Sends what a profile form has changed. */
export const saveProfile =
  (inputs: ProfileInputs): AppThunk<Promise<SavedProfile>> =>
  async (dispatch, getState) => {
    const customer = selectUserData(getState());
    const request = profileUpdate(inputs, customer, getState().applicationState);
    if (!request) return { isSaved: true, isRefused: false, hasNewNumber: false };
    const outcome = await dispatch(updateUser(request));
    const isSaved = outcome === true;
    return { isSaved, isRefused: outcome === false, hasNewNumber: isSaved && isNumberChanged(inputs, customer) };
  };
