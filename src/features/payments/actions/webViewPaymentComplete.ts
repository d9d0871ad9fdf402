import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { confirmPayment, followPayment } from './followPayment';

/** So long a gateway may need to know what its own page has just said, in milliseconds. */
const slowestWord = 10_000;

/**
 * The gateway's page has closed, or the guest is back from a UPI app: finds out how it went. Where the gateway can't be
 * asked, the page is believed; one that broke has not said anything.
 */
export const webViewPaymentComplete =
  ({ hasPageSpoken = true } = {}): AppThunk =>
  (dispatch, getState) => {
    const payment = selectPayment(getState());
    dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
    if (!payment) return;
    const isPaid = payment.money === 'taken' || (payment.whoKnows !== 'gateway' && hasPageSpoken);
    if (isPaid) dispatch(confirmPayment(payment));
    else void dispatch(followPayment(payment, slowestWord));
  };
