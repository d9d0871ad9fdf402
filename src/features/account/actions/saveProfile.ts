import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isNumberChanged, type ProfileInputs, profileUpdate } from '../rules/profile';
import { updateUser } from './updateUser';

interface SavedProfile {
  /** Also true if nothing had changed. */
  isSaved: boolean;
  /** False if the server didn't answer, because it may still accept the same input later. */
  isRefused: boolean;
  /** The guest has to log in with the new number to prove that it is theirs. */
  hasNewNumber: boolean;
}

/** Saves a profile form on the server, unless nothing has changed. */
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
