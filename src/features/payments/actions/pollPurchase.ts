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
import { endCheckWithFailedSheet } from './endCheckWithFailedSheet';
import { clearCurrentPayment } from './leavePayment';
import { markPayment, markPaymentSettled } from './markPayment';
import { pollUntilDecided } from './pollUntilDecided';
import { type PurchaseReply, type PurchaseStatus, queryPurchaseStatus } from './queryPurchaseStatus';

type ShowReceipt = (reply: PurchaseReply, payment: Payment) => AppThunk;
/** `knownStatus` is the platform's response, if it has already sent one. */
type PollPurchase = (payment: Payment, knownStatus?: PurchaseStatus) => AppThunk;

/** Polls until the platform confirms or refuses the purchase, then calls `showReceipt` or shows the refusal. */
const pollUntilConfirmed =
  (payment: Payment, knownStatus: PurchaseStatus | undefined, showReceipt: ShowReceipt): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const onReply = ({ answer, reply }: PurchaseStatus) => {
      if (answer === 'paid') {
        dispatch(showReceipt(reply.data ?? {}, payment));
        return true;
      }
      // If the gateway has taken the money, the platform's refusal is about an earlier attempt.
      if (answer !== 'refused' || payment.whoKnows === 'gateway') return false;
      dispatch(markPaymentSettled(payment));
      dispatch(endCheckWithFailedSheet());
      return true;
    };
    const query = () => queryPurchaseStatus(payment);
    dispatch(pollUntilDecided(payment, { query, onReply, knownReply: knownStatus }));
  };

const showTableOrders: ShowReceipt = (_, payment) => (dispatch) => {
  // Treat guests who pay as if they had ordered, so that they leave the table when its bill is closed.
  const orderId = payment.table?.order_ids[0];
  if (orderId) dispatch(updateCurrentUsersDineInOrders({ orderId }));
  dispatch(markPaymentSettled(payment));
  dispatch(clearCurrentPayment());
  openAboveHome('dine-in-orders-screen');
};

const showBillReceipt: ShowReceipt =
  ({ customer_bill_payment_details: bill }, payment) =>
  (dispatch) => {
    dispatch(markPayment(payment, { customerBillPaymentDetail: bill, money: 'settled' }));
    dispatch(clearCurrentPayment());
    dispatch(setUserEnteredBillValue(0));
    dispatch(setBillingButtonData({}));
    dispatch(setPaymentDetail({ data: { ...bill, outlet: payment.outlet } }));
    resetNavigationStack({ screenName: 'dine-in-paymentSuccess-screen' });
    // The offer may have been valid for this bill only.
    void dispatch(fetchBillPaymentOffers());
  };

/**
 * Keeps the flags that say what the guest has paid for, because the club's page and the offers page clear them. Doesn't
 * settle the payment, because the platform may sell the guest a second pass as long as it doesn't list the first one.
 */
const showPassReceipt: ShowReceipt =
  ({ transaction_status }) =>
  (dispatch) => {
    dispatch(setPaymentMethodData({}));
    dispatch(setPaymentDetail({ data: transaction_status ?? {} }));
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    resetNavigationStack({ screenName: 'club-member-success-screen' });
  };

/**
 * Like `showPassReceipt`, but also stores that the guest has the pass. Only the action for a completed login can store
 * that, so the login's state has to be cleared afterwards.
 */
const showVoucherPassReceipt: ShowReceipt = (reply, payment) => (dispatch, getState) => {
  dispatch(showPassReceipt(reply, payment));
  const { userData, authToken, isclubMembership } = getState().userState;
  const guest = { userData, authToken, isclubMembership, membership: true };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', guest));
  dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
};

const checkDineInTablesPaymentStatus: PollPurchase = (payment, knownStatus) =>
  pollUntilConfirmed(payment, knownStatus, showTableOrders);
const checkBillPaymentStatus: PollPurchase = (payment, knownStatus) =>
  pollUntilConfirmed(payment, knownStatus, showBillReceipt);
const checkClubMemberShipPaymentStatus: PollPurchase = (payment, knownStatus) =>
  pollUntilConfirmed(payment, knownStatus, showPassReceipt);
const checkMemberShipPaymentStatus: PollPurchase = (payment, knownStatus) =>
  pollUntilConfirmed(payment, knownStatus, showVoucherPassReceipt);

export const pollPurchase: Record<FlowName, PollPurchase> = {
  table: checkDineInTablesPaymentStatus,
  bill: checkBillPaymentStatus,
  club: checkClubMemberShipPaymentStatus,
  voucher: checkMemberShipPaymentStatus,
  cart: checkOrderStatus,
};
