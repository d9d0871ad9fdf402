import { toggleLoginModal } from '@/store/setters/modals';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Whose login has ended meanwhile logs in anew, above what they are doing. */
export const logInIfOver = (): AppThunk => (dispatch, getState) => {
  if (!selectIsLoggedIn(getState())) dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
};
