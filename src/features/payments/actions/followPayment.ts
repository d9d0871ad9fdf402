import { once } from 'es-toolkit/function/once';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hideFailedSheet } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { confirmationTimeout } from '../rules/timeouts';
import { verdictOf } from '../rules/verdict';
import { isCurrentPayment, selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { askWhoKnows } from './askWhoKnows';
import { flowChecks } from './flowChecks';
import type { FlowAnswer } from './flowQuestions';
import { markPayment, markPaymentSettled, markPaymentTaken } from './markPayment';
import { showOutcome } from './showOutcome';
import { untilDecided } from './untilDecided';

/** Takes up a payment that the guest had left or given up. With a step, their second try takes that one. */
export const resumePayment =
  (payment: Payment, step: LastPaymentStep = {}): AppThunk<Payment> =>
  (dispatch) => {
    dispatch(setPaymentMethodData({ ...step, paymentId: payment.id }));
    return dispatch(markPayment(payment, { visit: payment.visit + 1, isGivenUp: false }));
  };

/**
 * Somebody who knows has said yes: nothing is charged again, and what follows is the way to what was bought. `told` is what
 * the platform has said of that already.
 */
export const confirmPayment =
  (payment: Payment, told?: FlowAnswer): AppThunk =>
  (dispatch) => {
    dispatch(hideFailedSheet());
    dispatch(markPaymentTaken(payment));
    dispatch(flowChecks[payment.flow](payment, told));
    dispatch(actionDispatcher('WEBVIEW_PAYMENT_COMPLETE'));
  };

type Told = Awaited<ReturnType<typeof askWhoKnows>>;

/** What was said once the money is taken; nothing when it was refused. */
const getTransactionStatus =
  (payment: Payment, patience: number): AppThunk<Promise<Told | undefined>> =>
  (dispatch, getState) =>
    new Promise((resolve) => {
      // The questions go on behind the sheet.
      const tell = once(() => isCurrentPayment(getState(), payment) && dispatch(showOutcome()));
      const timer = setTimeout(tell, patience);
      const judge = (told: Told) => {
        const verdict = verdictOf(payment, told.answer);
        const hasDecided = verdict === 'taken' || verdict === 'refused';
        if (hasDecided) {
          clearTimeout(timer);
          resolve(verdict === 'taken' ? told : undefined);
        } else if (patience < confirmationTimeout) tell();
        return hasDecided;
      };
      dispatch(untilDecided(payment, () => askWhoKnows(payment), judge));
    });

/**
 * Finds out how a payment went, however long that takes. With the first undecided answer, after `patience` at the latest,
 * the guest is told that nobody has confirmed it yet, and can do something else; the questions go on. Where they have just
 * ended at the gateway, it has all of the `confirmationTimeout` to hear of them.
 */
export const followPayment =
  (payment: Payment, patience = 0): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const told = await dispatch(getTransactionStatus(payment, patience));
    if (told) return dispatch(confirmPayment(payment, 'reply' in told ? told : undefined));
    dispatch(markPaymentSettled(payment));
    // Who sees the sheet already may be about to press "Retry".
    const { isShowTransactionFailedModal: showTwoButtons } = getState().uiModalsState;
    // One of an earlier visit, which has run out since: nobody waits for it, nor has been told of it.
    if (!showTwoButtons && !selectIsPaymentBusy(getState())) return void dispatch(setPaymentMethodData({}));
    dispatch(showOutcome(showTwoButtons));
  };
