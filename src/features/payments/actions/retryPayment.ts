import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { label } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hidePaymentFailedSheet, toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import { type Payment, selectCurrentPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { createOrder, orderCart } from './createOrder';
import { loadMissingOptions } from './fetchPaymentConfigurations';
import { leavePayment } from './leavePayment';
import { markPaymentGivenUp } from './markPayment';
import { makePaymentCurrent, onPaymentConfirmed } from './pollPaymentOutcome';
import { goToGateway } from './processTransaction';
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

/** The page where the guest approves a card payment. RETRY reopens it, because a new charge might need no approval. */
const selectBankCheck = (state: RootState) => {
  const { whoKnows, money, isUnasked } = selectCurrentPayment(state) ?? {};
  const { processTransactionSuccessData: page, isProcessTransactionFailed } = state.paymentState;
  const isOpen = whoKnows === 'flow' && money === 'asked for' && !isUnasked && !isProcessTransactionFailed;
  return (isOpen && page) || undefined;
};

/** Checks the table's bill first, because a friend or the staff may have settled it since the page was closed. */
const reopenBankCheck =
  (payment: Payment, page: ProcessTransactionSuccessData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const showChange = await dispatch(queryBillChange(payment));
    if (!isCurrentPayment(getState(), payment)) return;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    if (!showChange) return void dispatch(goToGateway(payment, page));
    // The guest said that they haven't paid, and the bank's page hasn't opened again since.
    dispatch(markPaymentGivenUp(payment));
    dispatch(showChange);
  };

const startOver = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const step = getState().paymentState.paymentMethodData;
  const payment = selectCurrentPayment(getState());
  const bankCheck = selectBankCheck(getState());
  if (payment && (bankCheck || payment.money === 'taken')) {
    dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
    const resumed = dispatch(makePaymentCurrent(payment, step));
    return bankCheck ? dispatch(reopenBankCheck(resumed, bankCheck)) : dispatch(onPaymentConfirmed(resumed));
  }
  const { actionName, data } = step;
  // After a restart, the payment method is no longer known, so the guest has to choose one again.
  if (!actionName) return dispatch(clearPaymentStateAndInitPaymentAgain());
  const ready = dispatch(retryAndInitPaymentAgain());
  // The reset has removed the step. Store it again, so that we notice if the guest leaves while the methods load.
  dispatch(setPaymentMethodData(step));
  await ready;
  // If the cart has changed, the guest has to see the new amount before paying.
  if (getState().paymentState.paymentMethodData !== step || selectMustSyncBeforePaying(getState())) return undefined;
  // `createOrder` doesn't open the order, but `orderCart` does.
  const run = actionName === createOrder ? orderCart : actionName;
  return dispatch(run(data as never));
};

/** Hides the failed sheet and retries the payment. Ignores errors, because the payment itself shows them. */
const runRetry = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(hidePaymentFailedSheet());
  // The payment screens have loading indicators of their own, but the cart screen doesn't.
  const isOnCart = !isOnPaymentRoute();
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(true));
  await dispatch(startOver()).catch(() => {});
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
        dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
      },
    });
  };

/** RETRY on the failed sheet. Guests who may have approved the payment are first asked whether to cancel it. */
export const retryPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  const payment = selectCurrentPayment(getState());
  const mayBePaid = payment?.money === 'asked for' && !payment.isUnasked && !payment.isGivenUp;
  if (mayBePaid) dispatch(askToCancel(payment));
  else await dispatch(runRetry());
};

/** TRY OTHERS on the failed sheet means that the guest hasn't paid. If the money is already taken, opens home. */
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
