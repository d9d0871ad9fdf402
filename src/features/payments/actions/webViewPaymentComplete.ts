import { report } from '@/api/report';
import { checkOrderStatus } from '@/features/orders/actions/checkOrderStatus';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { setPaymentMethodData, webViewPaymentFailed } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';
import { type FlowName, flowOf } from '../rules/flows';
import { pressedState } from '../rules/startedPayment';
import {
  checkBillPaymentStatus,
  checkClubMemberShipPaymentStatus,
  checkDineInTablesPaymentStatus,
  checkMemberShipPaymentStatus,
} from './flowChecks';
import { getTransactionStatus } from './transactionStatus';

const flowChecks: Record<FlowName, () => AppThunk<unknown>> = {
  table: checkDineInTablesPaymentStatus,
  bill: checkBillPaymentStatus,
  club: checkClubMemberShipPaymentStatus,
  voucher: checkMemberShipPaymentStatus,
  cart: checkOrderStatus,
};

/**
 * The money has been taken: from here on the payment is only followed to what was bought. That becomes the step that
 * "Retry" takes, so that nothing is charged again.
 */
export const confirmPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { payment, actionName, data, charge = { actionName, data } } = getState().paymentState.paymentMethodData;
  dispatch(setPaymentMethodData({ actionName: confirmPayment, payment, whoKnows: 'step', charge }));
  void dispatch(flowChecks[flowOf(pressedState(getState()).paymentState)]());
  dispatch(actionDispatcher(ActionTypes.WEBVIEW_PAYMENT_COMPLETE));
};

/** The gateway's page has closed, or the guest is back from a UPI app: finds out how it went. */
export const webViewPaymentComplete = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isPaytmPayment, isHdfcPayment } = getState().paymentState.processTransactionSuccessData ?? {};
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  try {
    const isPaid = isPaytmPayment || isHdfcPayment ? await dispatch(getTransactionStatus()) : true;
    if (isPaid) await dispatch(confirmPayment());
  } catch (error) {
    report('webViewPaymentComplete', error);
    dispatch(webViewPaymentFailed());
  }
};
