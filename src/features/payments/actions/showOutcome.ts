import { actionDispatcher } from '@/store/actionDispatcher';
import { showFailedSheet } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/** The failed sheet says what is known of a payment, and nothing below it says "checking" any more. */
export const showOutcome =
  (showTwoButtons = true): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    dispatch(webViewPaymentFailed());
    dispatch(showFailedSheet('', showTwoButtons));
  };
