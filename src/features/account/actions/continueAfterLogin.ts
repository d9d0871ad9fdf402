import { handleNavigationLink } from '@/engage/actions/handleNavigationLink';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { setLoginNextScreen } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { openSignUPModal } from './openSignUPModal';

const cartRoutes = ['cart', 'cart-detail'];

/** Opens the page that the guest logged in for, or the sign-up form if their profile is incomplete. */
export const continueAfterLogin = (): AppThunk => (dispatch, getState) => {
  const { nextScreenAfterLogin: nextScreen } = getState().uiModalsState;
  const { isCustomerEmailRequired } = getState().applicationState;
  // Send the cart again, because prices may change now that the server knows whose it is.
  if (nextScreen && cartRoutes.includes(nextScreen)) void dispatch(sendLocalCartToServer('AppLogin'));
  dispatch(openSignUPModal({ isCustomerEmailRequired }));
  if (!nextScreen) return;
  if (getState().uiModalsState.isVisibleSignUpModal) {
    // Keep the next screen in the store while the form is open, unless it is the offers tab.
    if (nextScreen === 'offers') dispatch(setLoginNextScreen(null));
    return;
  }
  dispatch(setLoginNextScreen(null));
  void handleNavigationLink(nextScreen);
};
