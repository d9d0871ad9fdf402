import type { FlowName } from '@/constants/records/purchase';
import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { updateCurrentUsersDineInOrders } from '@/features/orders/actions/updateCurrentUsersDineInOrders';
import { openAboveHome, resetNavigationStack } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setBillingButtonData, setUserEnteredBillValue } from '@/store/setters/dineIn';
import { setPaymentDetail, setPaymentMethodData } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { checkOrderStatus } from './checkOrderStatus';
import { askFlow, type FlowAnswer, type FlowReply } from './flowQuestions';
import { dropPayment } from './leavePayment';
import { markPayment, markPaymentSettled } from './markPayment';
import { showOutcome } from './showOutcome';
import { untilDecided } from './untilDecided';

type ShowReceipt = (reply: FlowReply, payment: Payment) => AppThunk;

/** Asks until the platform has what was paid for, which then opens. */
const checkUntilThere =
  (showReceipt: ShowReceipt) =>
  (payment: Payment, told?: FlowAnswer): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const judge = ({ answer, reply }: FlowAnswer) => {
      // Where the gateway has the money, a refusal is that of an earlier try.
      const isRefused = answer === 'refused' && payment.whoKnows !== 'gateway';
      if (answer === 'paid') dispatch(showReceipt(reply.data ?? {}, payment));
      if (isRefused) {
        dispatch(markPaymentSettled(payment));
        dispatch(showOutcome());
      }
      return answer === 'paid' || isRefused;
    };
    dispatch(untilDecided(payment, () => askFlow(payment), judge, told));
  };

const showTableOrders: ShowReceipt = (_, payment) => (dispatch) => {
  // Who has paid for the table leaves with its bill, also where friends have ordered all of it.
  payment.table?.order_ids.slice(0, 1).forEach((orderId) => dispatch(updateCurrentUsersDineInOrders({ orderId })));
  dispatch(markPaymentSettled(payment));
  dispatch(dropPayment());
  openAboveHome('dine-in-orders-screen');
};

const showBillReceipt: ShowReceipt =
  ({ customer_bill_payment_details: bill }, payment) =>
  (dispatch) => {
    dispatch(markPayment(payment, { customerBillPaymentDetail: bill, money: 'settled' }));
    dispatch(dropPayment());
    dispatch(setUserEnteredBillValue(0));
    dispatch(setBillingButtonData({}));
    dispatch(setPaymentDetail({ data: { ...bill, outlet: payment.outlet } }));
    resetNavigationStack({ screenName: 'dine-in-paymentSuccess-screen' });
    // The offer may have held for this bill only.
    void dispatch(fetchBillPaymentOffers());
  };

/**
 * The payment's own flags stay: the membership screens clear them. It stays on record, too: the platform may go on selling
 * the pass until it has written the guest's own down.
 */
const showPassReceipt: ShowReceipt =
  ({ transaction_status }) =>
  (dispatch) => {
    dispatch(setPaymentMethodData({}));
    dispatch(setPaymentDetail({ data: transaction_status ?? {} }));
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    resetNavigationStack({ screenName: 'club-member-success-screen' });
  };

/** The guest now holds a pass. That is stored the way a login stores it, which then must not count as one. */
const takePass: ShowReceipt = (reply, payment) => (dispatch, getState) => {
  dispatch(showPassReceipt(reply, payment));
  const { userData, authToken, isclubMembership } = getState().userState;
  const guest = { userData, authToken, isclubMembership, membership: true };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', guest));
  dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
};

/** Waits until the server has marked the orders that were paid. */
const checkDineInTablesPaymentStatus = checkUntilThere(showTableOrders);
/** Reads the record that the server has opened for the bill. */
const checkBillPaymentStatus = checkUntilThere(showBillReceipt);
/** Reads the gateway's record of a club membership. */
const checkClubMemberShipPaymentStatus = checkUntilThere(showPassReceipt);
/** Reads the gateway's record of a voucher pass. */
const checkMemberShipPaymentStatus = checkUntilThere(takePass);

export const flowChecks: Record<FlowName, (payment: Payment, told?: FlowAnswer) => AppThunk> = {
  table: checkDineInTablesPaymentStatus,
  bill: checkBillPaymentStatus,
  club: checkClubMemberShipPaymentStatus,
  voucher: checkMemberShipPaymentStatus,
  cart: checkOrderStatus,
};
