import { isLoginExpired } from '@/api/answers';
import { report } from '@/api/report';
import type { ApiFailure } from '@/api/results';
import { dispatchActionsToUpdateLocalCart } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { cartErrorText } from '@/features/cart/rules/cartErrorText';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { label } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { askToLogInIfExpired } from './askToLogInIfExpired';
import { backToCart, clearCurrentPayment } from './leavePayment';

export const cartConflictStatus = 409;

/**
 * Tells the guest that the cart on the phone conflicts with the server's. OK clears the phone's cart and opens home.
 * During a payment for something else, the cart stays.
 */
export const showCartConflict =
  ({ error }: ApiFailure, title: string): AppThunk =>
  (dispatch, getState) => {
    const isForCart = flowOf(getState().paymentState) === 'cart';
    showAppAlert({
      title,
      message: error?.data?.message || 'there is conflicts in cart update request',
      onPressOk: () => {
        dispatch(clearCurrentPayment());
        if (isForCart) dispatch(clearLocalOrderCartState());
        resetNavigationStack({ screenName: 'home' });
      },
    });
  };

/** Shows why the cart can't be ordered. Resolves to false if the response gives no reason that the guest can fix. */
export const showOrderRefusal =
  (failure: ApiFailure, cartErrorTag: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (isLoginExpired(failure) && (await dispatch(askToLogInIfExpired()))) return true;
    const reply = failure.error?.data;
    const showReason = (tag: string, title: string, message = '') => {
      report(tag, failure);
      showAppAlert({ title, message, onPressOk: () => dispatch(backToCart()) });
    };

    if (reply?.customer_address_error) {
      const title = label('customer_address_error', 'customer_address_error');
      showReason('customerAddressError', title, reply.message);
    } else if (reply?.ordering_mode_availability_error) {
      const title = label('ordering_cart_ordering_mode_error', 'cart ordering mode');
      showReason('orderingModeAvailabilityError', title, reply.message);
    } else if (reply?.cart_errors) {
      const message = cartErrorText(reply, selectCartItems(getState()), selectLanguageId(getState()));
      // Update the cart before the alert, because the guest may see it behind the alert.
      await dispatch(dispatchActionsToUpdateLocalCart({ cartData: reply, outletSettings: reply.outlet_settings }));
      showReason(cartErrorTag, label('ordering_cart_error', 'ordering cart'), message);
    } else {
      return false;
    }
    return true;
  };
