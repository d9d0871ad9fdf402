import type { ApiResult } from '@/api/client';
import { report } from '@/api/report';
import { isLoginOver } from '@/features/account/rules/isLoginOver';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { label } from '@/shell/label';
import { openAboveHome } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { showFailedSheet, togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { lacksCart } from '../rules/purchase';
import { selectBoughtCart } from '../selectors/openPayments';
import { purchaseOf } from '../selectors/purchaseOf';
import { leadToLogin } from './leadToLogin';
import { dropPayment, leavePayment } from './leavePayment';
import { showCartConflict, showRefusal } from './showRefusal';

/** What the gateway says of these errors is meant for guests. */
const PAYMENT_ERRORS = ['0001', '2011'];

const sessionOver = 440;
const cartConflict = 409;

/** The payment session is over: the cart is still there, and the way to pay begins anew. */
const showSessionOver =
  (message: string): AppThunk =>
  (dispatch) => {
    showAppAlert({
      title: label('session_out_error_title', 'session_out_error'),
      message,
      onPressOk: () => {
        dispatch(dropPayment());
        openAboveHome('cart-detail');
      },
    });
  };

const gatewayMessage = ({ error }: ApiResult) => {
  const reply = error?.data;
  const isForGuests =
    reply?.stripe_error_code ||
    (PAYMENT_ERRORS.includes(reply?.paytm_error_code ?? '') && reply?.paytm_error_status?.toUpperCase() === 'F');
  return (isForGuests && reply?.message) || '';
};

/** Something broke on this phone while a payment was started. */
export const onPaymentException =
  (error: unknown, message = ''): AppThunk =>
  (dispatch) => {
    report('paymentException', error);
    dispatch(togglePaytmLoginModal(false));
    dispatch(showFailedSheet(message));
  };

/** There is no cart to pay for. Of one that was bought home tells. */
export const endWithoutCart = (): AppThunk => (dispatch, getState) => {
  const isBought = selectBoughtCart(getState());
  dispatch(isBought ? leavePayment() : onPaymentException(new Error('your Cart isEmpty, No CartId Available')));
};

interface Failure {
  api_response: ApiResult;
  /** Off for requests that only load something: then only an ended session or login and a cart conflict are told. */
  isShowTransactionFailedError: boolean;
}

/** Tells the guest why the server or the gateway refused. */
export const onPaymentError =
  ({ api_response: reply, isShowTransactionFailedError }: Failure): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // It would lie above what is told here.
    dispatch(togglePaytmLoginModal(false));
    if (!reply.success) {
      if (reply.statusCode === sessionOver) return dispatch(showSessionOver(reply.msg));
      if (reply.statusCode === cartConflict)
        return dispatch(showCartConflict(reply, label('cart_conflicts_error_title', 'cart conflicts')));
    }
    if (!isShowTransactionFailedError) {
      // Whatever they chose, the guest would pay in vain.
      if (isLoginOver(reply) && isOnPaymentRoute()) await dispatch(leadToLogin());
      return;
    }
    // Refused because it has become an order meanwhile.
    if (lacksCart(purchaseOf(getState()))) return dispatch(endWithoutCart());
    if (!reply.success && (await dispatch(showRefusal(reply, 'paymentErrorCartError')))) return;

    report('paymentError', reply);
    dispatch(showFailedSheet(gatewayMessage(reply), false));
  };

/** Why the server has refused what was typed, for an alert; without its word, that something went wrong. */
export const refusalText = ({ error }: ApiResult) =>
  error?.data?.message || label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
