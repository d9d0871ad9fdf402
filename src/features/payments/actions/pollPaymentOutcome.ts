import { once } from 'es-toolkit/function/once';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hidePaymentFailedSheet } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { confirmationTimeout, quickCheckTimeout } from '../rules/timeouts';
import { verdictOf } from '../rules/verdict';
import { isCurrentPayment, selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { endCheckWithFailedSheet } from './endCheckWithFailedSheet';
import { markPayment, markPaymentSettled, markPaymentTaken } from './markPayment';
import { pollPurchase } from './pollPurchase';
import { pollUntilDecided } from './pollUntilDecided';
import { type PaymentOutcome, queryPaymentOutcome } from './queryPaymentOutcome';
import type { PurchaseStatus } from './queryPurchaseStatus';

/** Makes an earlier payment the current one again. `step` is what RETRY then repeats. */
export const makePaymentCurrent =
  (payment: Payment, step: LastPaymentStep = {}): AppThunk<Payment> =>
  (dispatch) => {
    dispatch(setPaymentMethodData({ ...step, paymentId: payment.id }));
    return dispatch(markPayment(payment, { visit: payment.visit + 1, isGivenUp: false }));
  };

/**
 * Called once the gateway or the platform has confirmed the payment. From then on, the app only waits for what was
 * bought. `knownStatus` is the platform's response, if it has already sent one.
 */
export const onPaymentConfirmed =
  (payment: Payment, knownStatus?: PurchaseStatus): AppThunk =>
  (dispatch) => {
    dispatch(hidePaymentFailedSheet());
    dispatch(markPaymentTaken(payment));
    dispatch(pollPurchase[payment.flow](payment, knownStatus));
    dispatch(actionDispatcher('WEBVIEW_PAYMENT_COMPLETE'));
  };

/** How long to poll before a sheet says that there is no confirmation yet, in milliseconds. */
const sheetDelays = {
  'at once': 0,
  /** The sheet opens earlier if a response arrives but leaves the outcome open. */
  soon: quickCheckTimeout,
  /** The sheet never opens earlier, because the gateway may not know of the payment yet. */
  late: confirmationTimeout,
};
type SheetTiming = keyof typeof sheetDelays;

/**
 * Resolves to the response that confirmed the payment, or to "refused". `timing` says when to open the sheet if the
 * outcome isn't known by then.
 */
const getTransactionStatus =
  (payment: Payment, timing: SheetTiming): AppThunk<Promise<PaymentOutcome | 'refused'>> =>
  (dispatch, getState) =>
    new Promise((resolve) => {
      // Polling continues behind the sheet, and must not open it again after the guest has closed it.
      const showSheet = once(() => isCurrentPayment(getState(), payment) && dispatch(endCheckWithFailedSheet()));
      const sheetTimer = setTimeout(showSheet, sheetDelays[timing]);
      const onReply = (outcome: PaymentOutcome) => {
        const verdict = verdictOf(payment, outcome.answer);
        const isDecided = verdict === 'taken' || verdict === 'refused';
        if (!isDecided) {
          if (timing !== 'late') showSheet();
          return false;
        }
        clearTimeout(sheetTimer);
        resolve(verdict === 'taken' ? outcome : 'refused');
        return true;
      };
      dispatch(pollUntilDecided(payment, { query: () => queryPaymentOutcome(payment), onReply }));
    });

/**
 * Polls until it is known whether a payment went through. If that takes too long, a sheet says that there is no
 * confirmation yet, so that the guest can do something else.
 */
export const pollPaymentOutcome =
  (payment: Payment, timing: SheetTiming = 'at once'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outcome = await dispatch(getTransactionStatus(payment, timing));
    if (outcome !== 'refused') return dispatch(onPaymentConfirmed(payment, outcome.purchaseStatus));
    dispatch(markPaymentSettled(payment));
    const isSheetOpen = getState().uiModalsState.isShowTransactionFailedModal;
    const isGuestWaiting = isSheetOpen || selectIsPaymentBusy(getState());
    // The refused payment is from an earlier visit, so drop it without a message.
    if (!isGuestWaiting) return void dispatch(setPaymentMethodData({}));
    // If the sheet is already open, keep its RETRY button, because the guest may be about to press it.
    dispatch(endCheckWithFailedSheet(isSheetOpen));
  };
