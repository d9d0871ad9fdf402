import { pick } from 'es-toolkit/object/pick';
import type { ServerId } from '@/constants/records/values';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleCreateOrderLoaderModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { LastPaymentStep, OutcomeSource, StartedPayment } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { hasOptions } from '../rules/optionList';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askWhoKnows } from './askWhoKnows';
import { takeOrder } from './checkOrderStatus';
import { createOrder } from './createOrder';
import { fetchPaymentConfigurations } from './fetchPaymentConfigurations';
import { leavePayment } from './leavePayment';
import { recordOf, settlePayment, weighAnswer } from './openPayments';
import { setSelectedPaymentOption } from './setSelectedPaymentOption';
import { showPlacedOrder } from './showPlacedOrder';
import { showUnconfirmed } from './showUnconfirmed';
import { confirmPayment } from './webViewPaymentComplete';

const loadOptionsAgain = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!hasOptions(getState().paymentState.paymentOptions)) await dispatch(fetchPaymentConfigurations());
};

/** Clears what is left of a failed try. What is paid, and its transaction, stay. */
export const retryAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
  await dispatch(loadOptionsAgain());
};

/** The same for another method: the transaction goes too. */
export const clearPaymentStateAndInitPaymentAgain = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE'));
  await dispatch(loadOptionsAgain());
};

/** A payment of an earlier visit has no step to take again: the guest chooses anew. */
const takeStep =
  ({ actionName, data, payment }: LastPaymentStep): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!actionName) {
      dispatch(setPaymentMethodData({}));
      if (isOnPaymentRoute()) await dispatch(loadOptionsAgain());
      return;
    }
    await dispatch(actionName(data as never, payment));
    // It navigates nowhere by itself, and its callers are not there any more.
    if (actionName === createOrder) dispatch(showPlacedOrder());
  };

/** Clears a failed try like any reset, but keeps the payment going with all that names it. */
const resume =
  (step: LastPaymentStep): AppThunk =>
  (dispatch, getState) => {
    const transaction = pick(getState().paymentState, ['transactionId', 'cart_token', 'customerBillPaymentDetail']);
    dispatch(actionDispatcher('RETRY_CLEAR_PAYMENT_STATE'));
    dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_SUCCESS', transaction));
    dispatch(actionDispatcher('SET_PAYMENT_METHOD_DATA', step));
  };

const followPayment =
  (source: OutcomeSource, orderId?: ServerId | null): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (source !== 'order' || !orderId) return dispatch(confirmPayment({ isTaken: true }));
    const taken = dispatch(takeOrder(orderId, pressedState(getState())));
    dispatch(showPlacedOrder());
    return taken;
  };

/** Charges again only after somebody who knows has said that nothing was taken. */
const askFirst =
  (step: LastPaymentStep & { whoKnows: OutcomeSource; payment: StartedPayment }): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const pressed = pressedState(getState());
    const { hostedToken } = step.payment;
    const { chargedAt } = recordOf(pressed, getState()) ?? {};
    const answer = await askWhoKnows({ source: step.whoKnows, pressed, hostedToken, chargedAt });
    const outcome = dispatch(weighAnswer(pressed, answer.outcome));
    if (!isUnderWay(getState(), step.payment)) return undefined;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    if (answer.bill) dispatch(actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', answer.bill));
    if (outcome === 'paid') return dispatch(followPayment(step.whoKnows, answer.orderId));
    if (outcome !== 'refused') return dispatch(showUnconfirmed(step.whoKnows));
    dispatch(settlePayment(pressed));
    return dispatch(takeStep(step));
  };

const goOn = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const step = getState().paymentState.paymentMethodData;
  const { whoKnows, payment } = step;
  if (whoKnows && payment) {
    dispatch(resume(step));
    return whoKnows === 'step' ? dispatch(takeStep(step)) : dispatch(askFirst({ ...step, whoKnows, payment }));
  }
  const ready = dispatch(retryAndInitPaymentAgain());
  // Who leaves while the methods are loaded again wants no payment any more.
  dispatch(actionDispatcher('SET_PAYMENT_METHOD_DATA', step));
  await ready;
  const isWanted = getState().paymentState.paymentMethodData === step;
  return isWanted ? dispatch(takeStep(step)) : undefined;
};

/** "Retry" on the failed sheet. Whatever it starts tells the guest itself when it fails. */
export const retryPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().paymentState.isInitiatingTransaction) return;
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  // The payment screens show by themselves that something goes on; the cart does not.
  const isOnCart = !isOnPaymentRoute();
  if (isOnCart) dispatch(toggleCreateOrderLoaderModal(true));
  await dispatch(goOn()).catch(() => {});
  if (!isOnCart) return;
  dispatch(toggleCreateOrderLoaderModal(false));
  // A paid cart waits for its order on the payment options or at home.
  if (getState().paymentState.paymentMethodData.whoKnows === 'step') dispatch(leavePayment());
};

/** "Try others" on the failed sheet. While nobody knows whether money has moved, no other way to pay is offered. */
export const tryOtherOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isInitiatingTransaction, paymentMethodData } = getState().paymentState;
  if (isInitiatingTransaction) return;
  if (paymentMethodData.whoKnows) return dispatch(leavePayment());
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  if (navigationRef.isReady()) navigationRef.navigate('payment-option-screen');
  dispatch(setSelectedPaymentOption({ paymentMethodId: null }));
  await dispatch(clearPaymentStateAndInitPaymentAgain()).catch(() => {});
};
