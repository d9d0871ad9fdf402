import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { registerDevice } from './registerDevice';

/** The server's id of this phone, without which nobody can log in or out. If the start got none it is asked for now. */
export const ensureDeviceId = (): AppThunk<Promise<number | null>> => async (dispatch, getState) => {
  if (!selectUserDeviceId(getState())) await dispatch(registerDevice());
  return selectUserDeviceId(getState());
};
