import { pick } from 'es-toolkit/object/pick';
import { report } from '@/api/report';
import type { FlowName } from '@/constants/records/purchase';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { setPaymentMethodData, webViewPaymentFailed } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { pressedFieldsOf } from '../rules/openPayment';
import { pressedState } from '../rules/startedPayment';
import { checkOrderStatus } from './checkOrderStatus';
import {
  checkBillPaymentStatus,
  checkClubMemberShipPaymentStatus,
  checkDineInTablesPaymentStatus,
  checkMemberShipPaymentStatus,
} from './flowChecks';
import { noteOpenPayment } from './openPayments';
import { getTransactionStatus } from './transactionStatus';

const flowChecks: Record<FlowName, () => AppThunk<unknown>> = {
  table: checkDineInTablesPaymentStatus,
  bill: checkBillPaymentStatus,
  club: checkClubMemberShipPaymentStatus,
  voucher: checkMemberShipPaymentStatus,
  cart: checkOrderStatus,
};

interface Confirmation {
  /** Somebody who knows has said so; else the gateway has only come to its end. */
  isTaken: boolean;
}

/**
 * The guest has paid: from here on the payment is only followed to what was bought. That becomes the step that "Retry"
 * takes, so that nothing is charged again. The cart's copy must not change any more: the order is made of it.
 */
export const confirmPayment =
  (data: Confirmation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { payment, charge, ...step } = getState().paymentState.paymentMethodData;
    const pressed = pressedState(getState());
    const flow = flowOf(pressed.paymentState);
    dispatch(noteOpenPayment(pressed, { ...data, whoKnows: 'flow', pressed: pressedFieldsOf(pressed) }));
    if (flow === 'cart') dispatch(setCartIdForTransactionInitiated({ cartId: pressed.cartState.cartId }));
    dispatch(
      setPaymentMethodData({
        actionName: confirmPayment,
        data,
        payment,
        whoKnows: 'step',
        charge: charge ?? pick(step, ['actionName', 'data']),
      }),
    );
    void dispatch(flowChecks[flow]());
    dispatch(actionDispatcher('WEBVIEW_PAYMENT_COMPLETE'));
  };

/**
 * The gateway's page has closed, or the guest is back from a UPI app: finds out how it went. Where the gateway can't be
 * asked, the page is believed; one that broke has not said anything.
 */
export const webViewPaymentComplete =
  ({ hasPageSpoken = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isPaytmPayment, isHdfcPayment } = getState().paymentState.processTransactionSuccessData ?? {};
    const isAsked = isPaytmPayment || isHdfcPayment;
    dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
    try {
      const isPaid = isAsked ? await dispatch(getTransactionStatus()) : true;
      if (isPaid) await dispatch(confirmPayment({ isTaken: isAsked || hasPageSpoken }));
    } catch (error) {
      report('webViewPaymentComplete', error);
      dispatch(webViewPaymentFailed());
    }
  };
