import { hidePaymentFailedSheet } from '@/store/setters/modals';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { pollPaymentOutcome } from './pollPaymentOutcome';

/** Checks whether the guest has paid. Called when the gateway's page closes or the guest returns from a UPI app. */
export const webViewPaymentComplete = (): AppThunk => (dispatch, getState) => {
  const payment = selectCurrentPayment(getState());
  dispatch(hidePaymentFailedSheet());
  if (payment) void dispatch(pollPaymentOutcome(payment, 'late'));
};
