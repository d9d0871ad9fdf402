import { actionDispatcher } from '@/store/actionDispatcher';
import { showPaymentFailedSheet } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/** Ends the "checking" state and opens the payment-failed sheet, which says what is known about the payment. */
export const endCheckWithFailedSheet =
  (showTwoButtons = true): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    dispatch(webViewPaymentFailed());
    dispatch(showPaymentFailedSheet('', showTwoButtons));
  };
