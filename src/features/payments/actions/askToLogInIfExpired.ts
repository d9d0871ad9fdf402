import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { resetNavigationStack, watchPage } from '@/shell/navigationRef';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { flowOf, flows } from '../rules/flows';
import { backToCart, clearCurrentPayment } from './leavePayment';

/**
 * Checks whether the login has expired. If so, ends the payment, and the guest can log in again and return to what they
 * were paying for. Resolves to false if the login is still valid.
 */
export const askToLogInIfExpired = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const flow = flowOf(getState().paymentState);
  const payment = selectCurrentPayment(getState());
  const mayHavePaid = payment !== undefined && payment.money !== 'settled';
  const isHere = watchPage();
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState())) return false;
  // Don't navigate if the guest has left the page in the meantime.
  if (!isHere()) return true;
  if (flow === 'cart' && !mayHavePaid) {
    dispatch(backToCart());
    return true;
  }
  dispatch(clearCurrentPayment());
  resetNavigationStack({ screenName: 'home' });
  dispatch(setLoginNextScreen(flows[flow].screenAfterLogin ?? null));
  dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  return true;
};
