import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { label } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hidePaymentFailedSheet, toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import type { LastPaymentStep } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isAwaitingApproval } from '../rules/verdict';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { createOrder, orderCart } from './createOrder';
import { loadMissingOptions } from './fetchPaymentConfigurations';
import { goToGateway } from './goToGateway';
import { leavePayment } from './leavePayment';
import { markPaymentGivenUp } from './markPayment';
import { makePaymentCurrent, onPaymentConfirmed } from './pollPaymentOutcome';
import { setSelectedPaymentOption } from './setSelectedPaymentOption';
import { queryBillChange } from './tableBill';

/** Clears a failed attempt, but keeps its transaction and what it pays for. */
export const retryAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
  await dispatch(loadMissingOptions());
};

/** Clears a failed attempt and its transaction, so that the guest can choose another payment method. */
export const clearPaymentStateAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE'));
  await dispatch(loadMissingOptions());
};

/**
 * The page where the guest approves a card payment. RETRY reopens this page instead of charging the card again, because
 * a new charge might go through without approval.
 */
const selectApprovalPage = (state: RootState) => {
  const payment = selectCurrentPayment(state);
  const { processTransactionSuccessData: page, isProcessTransactionFailed } = state.paymentState;
  const hasApprovalPage = payment?.whoKnows === 'flow' && isAwaitingApproval(payment) && !isProcessTransactionFailed;
  return hasApprovalPage ? page : null;
};

/** Checks the table's bill first, because a friend or the staff may have settled it since the page was closed. */
const reopenApprovalPage =
  (payment: Payment, page: ProcessTransactionSuccessData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const billChangeAction = await dispatch(queryBillChange(payment));
    if (!isCurrentPayment(getState(), payment)) return;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    if (!billChangeAction) return void dispatch(goToGateway(payment, page));
    // The guest has said that they haven't paid, but `makePaymentCurrent` has cleared that from the record.
    dispatch(markPaymentGivenUp(payment));
    dispatch(billChangeAction);
  };

/** Starts a new payment with the same method and input as the last one. */
const repeatStep =
  (step: LastPaymentStep): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { actionName: lastAction, data } = step;
    // After a restart, the payment method is no longer known, so the guest has to choose one again.
    if (!lastAction) return dispatch(clearPaymentStateAndInitPaymentAgain());

    const methodsLoaded = dispatch(retryAndInitPaymentAgain());
    // The line above clears the step in the store. Store it again to notice if the guest leaves while the methods load.
    dispatch(setPaymentMethodData(step));
    await methodsLoaded;
    if (getState().paymentState.paymentMethodData !== step) return undefined;
    // If the cart has changed, the guest has to see the new amount before paying.
    if (selectMustSyncBeforePaying(getState())) return undefined;
    // `createOrder` doesn't open the order, but `orderCart` does.
    const actionToRepeat = lastAction === createOrder ? orderCart : lastAction;
    return dispatch(actionToRepeat(data as never));
  };

/**
 * Continues the payment if the guest has already been charged, or if they can still approve it on the approval page.
 * Otherwise, starts a new payment.
 */
const continueOrRepeat = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const step = getState().paymentState.paymentMethodData;
  const payment = selectCurrentPayment(getState());
  const approvalPage = selectApprovalPage(getState());
  const canContinue = payment?.money === 'taken' || approvalPage !== null;
  if (!payment || !canContinue) return dispatch(repeatStep(step));

  // This clears the last step and the approval page from the store, so both are read above.
  dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
  const resumed = dispatch(makePaymentCurrent(payment, step));
  return dispatch(approvalPage ? reopenApprovalPage(resumed, approvalPage) : onPaymentConfirmed(resumed));
};

/** Hides the payment-failed sheet and retries the payment. Ignores errors, because the payment itself shows them. */
const runRetry = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(hidePaymentFailedSheet());
  // The payment screens have loading indicators of their own, but the cart screen doesn't.
  const isOnCart = !isOnPaymentRoute();
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(true));
  await dispatch(continueOrRepeat()).catch(() => {});
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(false));
};

const askToCancel =
  (payment: Payment): AppThunk =>
  (dispatch, getState) => {
    // The outcome may become known before the guest answers.
    const isOpen = () =>
      isCurrentPayment(getState(), payment) && selectCurrentPayment(getState())?.money === 'asked for';
    showAppAlert({
      noOfButtons: 2,
      title: label('cancel_transaction', 'transaction'),
      message: label('do_want_cancel_transaction', 'Do you want to cancel this transaction?'),
      onPressOk: () => {
        if (!isOpen()) return;
        dispatch(markPaymentGivenUp(payment));
        void dispatch(runRetry());
      },
      onPressCancel: () => {
        if (!isOpen()) return;
        dispatch(hidePaymentFailedSheet());
        // The app is still polling, so show that it is waiting.
        dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
      },
    });
  };

/**
 * Handles RETRY on the payment-failed sheet. Guests who may have approved the payment are first asked whether to cancel
 * it.
 */
export const retryPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  const payment = selectCurrentPayment(getState());
  if (payment && isAwaitingApproval(payment) && !payment.isGivenUp) dispatch(askToCancel(payment));
  else await dispatch(runRetry());
};

/**
 * Handles TRY OTHERS on the payment-failed sheet. If the money is already taken, opens home. Otherwise, the press means
 * that the guest hasn't paid.
 */
export const tryOtherOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  const payment = selectCurrentPayment(getState());
  if (payment?.money === 'taken') return dispatch(leavePayment());
  if (payment) dispatch(markPaymentGivenUp(payment));
  dispatch(hidePaymentFailedSheet());
  if (navigationRef.isReady()) navigationRef.navigate('payment-option-screen');
  dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
  await dispatch(clearPaymentStateAndInitPaymentAgain()).catch(() => {});
};
