import { actionDispatcher } from '@/store/actionDispatcher';
import { showPaymentFailedSheet } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/** Opens the failed sheet, which says what is known about the payment, and ends the "checking" state below it. */
export const endCheckWithFailedSheet =
  (showTwoButtons = true): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    dispatch(webViewPaymentFailed());
    dispatch(showPaymentFailedSheet('', showTwoButtons));
  };
