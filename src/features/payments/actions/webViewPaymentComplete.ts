import { hideFailedSheet } from '@/store/setters/modals';
import { selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { confirmationTimeout } from '../rules/timeouts';
import { pollPaymentOutcome } from './pollPaymentOutcome';

/** Called when the gateway's page has closed or the guest returns from a UPI app. Checks whether they have paid. */
export const webViewPaymentComplete = (): AppThunk => (dispatch, getState) => {
  const payment = selectPayment(getState());
  dispatch(hideFailedSheet());
  if (payment) void dispatch(pollPaymentOutcome(payment, confirmationTimeout));
};
