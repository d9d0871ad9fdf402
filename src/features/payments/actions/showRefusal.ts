import type { ApiFailure } from '@/api/client';
import { report } from '@/api/report';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { isLoginOver } from '@/features/account/rules/isLoginOver';
import { dispatchActionsToUpdateLocalCart } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { getCartErrorsMessages } from '@/features/cart/rules/getCartErrorsMessages';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { label } from '@/shell/label';
import { navigationRef, resetNavigationStack, routeInFront } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';

const endPayment = (): AppThunk => (dispatch) => {
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
};

/** There the guest can mend what was refused. */
const backToCart = (): AppThunk => (dispatch) => {
  dispatch(endPayment());
  if (navigationRef.isReady()) navigationRef.navigate('cart-detail');
};

/** The server has another cart than this phone: here it is given up. */
export const showCartConflict =
  ({ error }: ApiFailure, title: string): AppThunk =>
  (dispatch) => {
    showAppAlert({
      title,
      message: error?.data?.message || 'there is conflicts in cart update request',
      onPressOk: () => {
        dispatch(endPayment());
        dispatch(clearLocalOrderCartState());
        resetNavigationStack({ screenName: 'home' });
      },
    });
  };

/** Where the login is over nothing has failed: the cart asks for a new one. False: this is about something else. */
const leadToLogin = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isForCart = flowOf(getState().paymentState) === 'cart';
  const place = routeInFront()?.key;
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState()) || !isForCart) return false;
  // Who has left meanwhile is not led back.
  if (routeInFront()?.key === place) dispatch(backToCart());
  return true;
};

/** Tells why the cart can't be ordered as it is. False when the reply names no such reason. */
export const showRefusal =
  (failure: ApiFailure, cartErrorTag: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (isLoginOver(failure) && (await dispatch(leadToLogin()))) return true;
    const reply = failure.error?.data;
    const tell = (tag: string, title: string, message = '') => {
      report(tag, failure);
      showAppAlert({ title, message, onPressOk: () => dispatch(backToCart()) });
      return true;
    };

    if (reply?.customer_address_error) {
      const title = label('customer_address_error', 'customer_address_error');
      return tell('customerAddressError', title, reply.message);
    }
    if (reply?.ordering_mode_availability_error) {
      const title = label('ordering_cart_ordering_mode_error', 'cart ordering mode');
      return tell('orderingModeAvailabilityError', title, reply.message);
    }
    if (reply?.cart_errors) {
      const message = getCartErrorsMessages(reply.cart_errors, selectLanguageId(getState()));
      // The cart behind the alert is the server's already.
      await dispatch(dispatchActionsToUpdateLocalCart({ cartData: reply, outletSettings: reply.outlet_settings }));
      return tell(cartErrorTag, label('ordering_cart_error', 'ordering cart'), message);
    }
    return false;
  };
