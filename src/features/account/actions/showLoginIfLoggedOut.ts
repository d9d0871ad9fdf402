import { toggleLoginModal } from '@/store/setters/modals';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Lets guests whose login has ended log in again without leaving the current page. */
export const showLoginIfLoggedOut = (): AppThunk => (dispatch, getState) => {
  if (!selectIsLoggedIn(getState())) dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
};
