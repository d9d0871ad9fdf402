import type { ProcessTransactionSuccessData } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { label } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hideFailedSheet, toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { createOrder, orderCart } from './createOrder';
import { loadMissingOptions } from './fetchPaymentConfigurations';
import { confirmPayment, resumePayment } from './followPayment';
import { leavePayment } from './leavePayment';
import { markPaymentGivenUp } from './markPayment';
import { goToGateway } from './processTransaction';
import { setSelectedPaymentOption } from './setSelectedPaymentOption';
import { askForBillNews } from './tableBill';

/** Clears what is left of a failed try. What is paid, and its transaction, stay. */
export const retryAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
  await dispatch(loadMissingOptions());
};

/** The same for another method: the transaction goes too. */
export const clearPaymentStateAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE'));
  await dispatch(loadMissingOptions());
};

/** The page on which the bank asks about a card: it is opened again, since a new charge might ask nothing. */
const selectBankCheck = (state: RootState) => {
  const { whoKnows, money, isUnasked } = selectPayment(state) ?? {};
  const { processTransactionSuccessData: page, isProcessTransactionFailed } = state.paymentState;
  const isOpen = whoKnows === 'flow' && money === 'asked for' && !isUnasked && !isProcessTransactionFailed;
  return (isOpen && page) || undefined;
};

/** Others may have settled the table since the page was closed. */
const reopenBankCheck =
  (payment: Payment, page: ProcessTransactionSuccessData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const tellNews = await dispatch(askForBillNews(payment));
    if (!isCurrentPayment(getState(), payment)) return;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    if (!tellNews) return void dispatch(goToGateway(payment, page));
    // The guest has said that they have not paid, and never got to the bank again.
    dispatch(markPaymentGivenUp(payment));
    dispatch(tellNews);
  };

const startOver = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const step = getState().paymentState.paymentMethodData;
  const payment = selectPayment(getState());
  const bankCheck = selectBankCheck(getState());
  if (payment && (bankCheck || payment.money === 'taken')) {
    dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
    const resumed = dispatch(resumePayment(payment, step));
    return bankCheck ? dispatch(reopenBankCheck(resumed, bankCheck)) : dispatch(confirmPayment(resumed));
  }
  const { actionName, data } = step;
  // It began in an earlier run of the app: the guest chooses anew how to pay.
  if (!actionName) return dispatch(clearPaymentStateAndInitPaymentAgain());
  const ready = dispatch(retryAndInitPaymentAgain());
  // Who leaves while the methods are loaded again wants no payment any more.
  dispatch(setPaymentMethodData(step));
  await ready;
  // A cart that has changed meanwhile gets its new sum first, which the guest has to see.
  if (getState().paymentState.paymentMethodData !== step || selectMustSyncBeforePaying(getState())) return undefined;
  // Nobody is waiting to open the order any more.
  const run = actionName === createOrder ? orderCart : actionName;
  return dispatch(run(data as never));
};

/** Whatever it starts tells the guest itself when it fails. */
const takeStep = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(hideFailedSheet());
  // The payment screens show by themselves that something goes on; the cart does not.
  const isOnCart = !isOnPaymentRoute();
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(true));
  await dispatch(startOver()).catch(() => {});
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(false));
};

const askIfPaid =
  (payment: Payment): AppThunk =>
  (dispatch, getState) => {
    // Somebody may have known before the guest has answered.
    const isOpen = () => isCurrentPayment(getState(), payment) && selectPayment(getState())?.money === 'asked for';
    showAppAlert({
      noOfButtons: 2,
      title: label('cancel_transaction', 'transaction'),
      message: label('do_want_cancel_transaction', 'Do you want to cancel this transaction?'),
      onPressOk: () => {
        if (!isOpen()) return;
        dispatch(markPaymentGivenUp(payment));
        void dispatch(takeStep());
      },
      onPressCancel: () => {
        if (!isOpen()) return;
        dispatch(hideFailedSheet());
        dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
      },
    });
  };

/** "Retry" on the failed sheet. Only the guest knows whether they have approved the payment that it would repeat. */
export const retryPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  const payment = selectPayment(getState());
  const mayBePaid = payment?.money === 'asked for' && !payment.isUnasked && !payment.isGivenUp;
  if (mayBePaid) dispatch(askIfPaid(payment));
  else await dispatch(takeStep());
};

/** "Try others" on the failed sheet: the guest has not paid. Where they have, there is no other way to pay. */
export const tryOtherOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  const payment = selectPayment(getState());
  if (payment?.money === 'taken') return dispatch(leavePayment());
  if (payment) dispatch(markPaymentGivenUp(payment));
  dispatch(hideFailedSheet());
  if (navigationRef.isReady()) navigationRef.navigate('payment-option-screen');
  dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
  await dispatch(clearPaymentStateAndInitPaymentAgain()).catch(() => {});
};
