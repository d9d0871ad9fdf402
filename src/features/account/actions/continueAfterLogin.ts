import { handleNavigationLink } from '@/engage/handleNavigationLink';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { setLoginNextScreen } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { openSignUPModal } from './openSignUPModal';

const cartRoutes = ['cart', 'cart-detail'];

/** Goes on with what the guest was about to do, unless the restaurant has to know more of them first. */
export const continueAfterLogin = (): AppThunk => (dispatch, getState) => {
  const { nextScreenAfterLogin: next } = getState().uiModalsState;
  const { isCustomerEmailRequired } = getState().applicationState;
  // The server prices the cart anew: now it knows whose it is.
  if (next && cartRoutes.includes(next)) void dispatch(sendLocalCartToServer('AppLogin'));
  dispatch(openSignUPModal({ isCustomerEmailRequired }));
  const isSignUp = getState().uiModalsState.isVisibleSignUpModal;
  if (!next || (isSignUp && next !== 'offers')) return;
  dispatch(setLoginNextScreen(null));
  if (!isSignUp) void handleNavigationLink(next);
};
