import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { appLinks } from '@/platform/appLinks';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal } from '@/store/setters/modals';
import {
  setCheckingUpiPaymentState,
  upiAppPaymentCompleted,
  upiAppPaymentFailed,
  upiAppPaymentStarted,
  webViewPaymentFailed,
  webViewPaymentStarted,
} from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { pageRequest } from '../rules/gatewayPage';
import { markPaymentSettled } from './markPayment';
import { onPaymentException } from './onPaymentError';
import { pollPaymentOutcome } from './pollPaymentOutcome';

const openUpiApp =
  (link: string, payment: Payment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(upiAppPaymentStarted());
    try {
      await appLinks.open(link);
      dispatch(setCheckingUpiPaymentState(true));
      // This only means that the app has opened. `usePaymentEvents` checks the payment once the guest is back.
      dispatch(upiAppPaymentCompleted());
    } catch (error) {
      dispatch(upiAppPaymentFailed());
      dispatch(webViewPaymentFailed());
      // The guest can't have paid, because no app was opened.
      dispatch(markPaymentSettled(payment));
      dispatch(onPaymentException(error, label('unable_to_open_upi_app', 'Unable to open UPI app')));
      dispatch(actionDispatcher('TRANSACTION_PROCESS_FAILED'));
    }
  };

/** Opens a UPI app or the gateway's page. If the gateway sent neither, checks whether the guest has already paid. */
export const goToGateway =
  (payment: Payment, page: ProcessTransactionSuccessData, appLink?: string): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('TRANSACTION_PROCESS_SUCCESS', page));
    // Despite its name, this also marks payments in a UPI app as started.
    dispatch(webViewPaymentStarted());
    if (appLink) void dispatch(openUpiApp(appLink, payment));
    else if (pageRequest(page)) dispatch(togglePaymentWebViewModal(true));
    else void dispatch(pollPaymentOutcome(payment));
  };
