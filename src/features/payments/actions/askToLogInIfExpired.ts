import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { navigationRef, resetNavigationStack, watchPage } from '@/shell/navigationRef';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { flowOf, flows } from '../rules/flows';
import { clearCurrentPayment } from './leavePayment';

/** Ends the payment and opens the cart, where the guest can fix what was refused or log in again. */
export const backToCart = (): AppThunk => (dispatch) => {
  dispatch(clearCurrentPayment());
  if (navigationRef.isReady()) navigationRef.navigate('cart-detail');
};

/**
 * Checks whether the login has expired. If so, ends the payment, and the guest can log in again and return to what they
 * were paying for. Resolves to false if the login is still valid.
 */
export const askToLogInIfExpired = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const flow = flowOf(getState().paymentState);
  const { money = 'settled' } = selectCurrentPayment(getState()) ?? {};
  const isHere = watchPage();
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState())) return false;
  // Don't navigate if the guest has left the page in the meantime.
  if (!isHere()) return true;
  if (flow === 'cart' && money === 'settled') {
    dispatch(backToCart());
    return true;
  }
  dispatch(clearCurrentPayment());
  resetNavigationStack({ screenName: 'home' });
  dispatch(setLoginNextScreen(flows[flow].screen ?? null));
  dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  return true;
};
