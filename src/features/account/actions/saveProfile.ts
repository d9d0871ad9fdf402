import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isNumberChanged, type ProfileInputs, profileUpdate } from '../rules/profile';
import { updateUser } from './updateUser';

interface SavedProfile {
  outcome: 'saved' | 'notSaved' | 'noAnswer';
  /** If true, the guest has to log in with the new number to prove that it is theirs. */
  hasNewNumber: boolean;
}

/** Saves a profile form on the server. If nothing has changed, resolves to "saved" without a request. */
export const saveProfile =
  (inputs: ProfileInputs): AppThunk<Promise<SavedProfile>> =>
  async (dispatch, getState) => {
    const customer = selectUserData(getState());
    const request = profileUpdate(inputs, customer);
    if (!request) return { outcome: 'saved', hasNewNumber: false };
    const isUpdated = await dispatch(updateUser(request));
    if (isUpdated) return { outcome: 'saved', hasNewNumber: isNumberChanged(inputs, customer) };
    return { outcome: isUpdated === undefined ? 'noAnswer' : 'notSaved', hasNewNumber: false };
  };
