import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { selectIsCartBehind } from '../selectors/isCartBehind';

/**
 * Has the server know the cart as it is before anything is paid. False: it does not, and the guest is led to the cart, which
 * tells them why.
 */
export const alignCart = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (selectIsCartBehind(getState())) await dispatch(sendLocalCartToServer());
  if (!selectIsCartBehind(getState())) return true;
  if (isOnPaymentRoute()) {
    resetNavigationStack({ screenName: 'home' });
    navigationRef.navigate('cart-detail');
  }
  return false;
};
