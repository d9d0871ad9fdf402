import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { registerDevice } from './registerDevice';

/** Returns the server's id for this phone. Registers the phone if it has none yet, and returns `null` if that fails. */
export const ensureDeviceId = (): AppThunk<Promise<number | null>> => async (dispatch, getState) => {
  if (!selectUserDeviceId(getState())) await dispatch(registerDevice());
  return selectUserDeviceId(getState());
};
