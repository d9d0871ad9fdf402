import { hideFailedSheet } from '@/store/setters/modals';
import { selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { confirmationTimeout } from '../rules/timeouts';
import { followPayment } from './followPayment';

/** The gateway's page has closed, or the guest is back from a UPI app: finds out how it went. */
export const webViewPaymentComplete = (): AppThunk => (dispatch, getState) => {
  const payment = selectPayment(getState());
  dispatch(hideFailedSheet());
  if (payment) void dispatch(followPayment(payment, confirmationTimeout));
};
