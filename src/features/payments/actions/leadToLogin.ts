import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { navigationRef, resetNavigationStack, watchPage } from '@/shell/navigationRef';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectPayment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { flowOf, flows } from '../rules/flows';
import { dropPayment } from './leavePayment';

/** There the guest can mend what was refused, and log in. */
export const backToCart = (): AppThunk => (dispatch) => {
  dispatch(dropPayment());
  if (navigationRef.isReady()) navigationRef.navigate('cart-detail');
};

/**
 * Where the login is over nothing has failed: the guest logs in anew, and comes back to what they were about to pay for.
 * False: the login holds.
 */
export const leadToLogin = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const flow = flowOf(getState().paymentState);
  const { money = 'settled' } = selectPayment(getState()) ?? {};
  const isHere = watchPage();
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState())) return false;
  // Who has left meanwhile is not led back.
  if (!isHere()) return true;
  if (flow === 'cart' && money === 'settled') {
    dispatch(backToCart());
    return true;
  }
  dispatch(dropPayment());
  resetNavigationStack({ screenName: 'home' });
  dispatch(setLoginNextScreen(flows[flow].screen ?? null));
  dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  return true;
};
