import { isLoginExpired } from '@/api/answers';
import { report } from '@/api/report';
import type { ApiResult } from '@/api/results';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { label } from '@/shell/label';
import { openAboveHome } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { showPaymentFailedSheet, togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { lacksCart } from '../rules/purchase';
import { selectBoughtCartPayment } from '../selectors/openPayments';
import { purchaseOf } from '../selectors/purchaseOf';
import { askToLogInIfExpired } from './askToLogInIfExpired';
import { clearCurrentPayment, leavePayment } from './leavePayment';
import { cartConflictStatus, showCartConflict, showOrderRefusal } from './showOrderRefusal';

/** Gateway errors whose messages are written for guests. */
const PAYMENT_ERRORS = ['0001', '2011'];

const sessionOverStatus = 440;

/** The payment session has expired. The cart is still there, so the guest can start again from it. */
const showSessionOver =
  (message: string): AppThunk =>
  (dispatch) => {
    showAppAlert({
      title: label('session_out_error_title', 'session_out_error'),
      message,
      onPressOk: () => {
        dispatch(clearCurrentPayment());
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

/** For errors in the app itself. Errors from the server go to `onPaymentError`. */
export const onPaymentException =
  (error: unknown, message = ''): AppThunk =>
  (dispatch) => {
    report('paymentException', error);
    dispatch(togglePaytmLoginModal(false));
    dispatch(showPaymentFailedSheet(message));
  };

/** Call this if there is no cart to pay for. If the guest has just paid for one, opens home, which shows its order. */
export const onMissingCart = (): AppThunk => (dispatch, getState) => {
  const isBought = selectBoughtCartPayment(getState());
  dispatch(isBought ? leavePayment() : onPaymentException(new Error('your Cart isEmpty, No CartId Available')));
};

/** Shows why a payment failed, as precisely as the response allows. */
const showWhyPaymentFailed =
  (reply: ApiResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The request was probably refused because the cart has become an order.
    if (lacksCart(purchaseOf(getState()))) return dispatch(onMissingCart());
    const isReasonShown = !reply.success && (await dispatch(showOrderRefusal(reply, 'paymentErrorCartError')));
    if (isReasonShown) return;

    report('paymentError', reply);
    // The sheet offers other payment methods, but no retry.
    const showTwoButtons = false;
    dispatch(showPaymentFailedSheet(gatewayMessage(reply), showTwoButtons));
  };

interface Failure {
  api_response: ApiResult;
  /** If false, the guest is only told about expired sessions or logins, and about cart conflicts. */
  isShowTransactionFailedError: boolean;
}

/** Handles a failed payment request. Most errors stay silent if `isShowTransactionFailedError` is false. */
export const onPaymentError =
  ({ api_response: reply, isShowTransactionFailedError }: Failure): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The wallet's login would cover the error.
    dispatch(togglePaytmLoginModal(false));
    if (reply.statusCode === sessionOverStatus) return dispatch(showSessionOver(reply.msg));
    if (reply.statusCode === cartConflictStatus)
      return dispatch(showCartConflict(reply, label('cart_conflicts_error_title', 'cart conflicts')));
    if (isShowTransactionFailedError) return dispatch(showWhyPaymentFailed(reply));
    // No payment method works without a valid login.
    if (isLoginExpired(reply) && isOnPaymentRoute()) await dispatch(askToLogInIfExpired());
  };

/** The server's error message, or a general one if it sent none. */
export const refusalText = ({ error }: ApiResult) =>
  error?.data?.message || label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
