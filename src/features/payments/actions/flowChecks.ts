import { report } from '@/api/report';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setBillingButtonData, setUserEnteredBillValue } from '@/store/setters/dineIn';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState, setPaymentDetail, setPaymentMethodData } from '@/store/setters/payments';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { pressedState } from '../rules/startedPayment';
import { checkPayment, failCheck } from './checkPayment';
import type { FlowAnswer } from './flowQuestions';

const checkEnded = () => actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS');

const failWithoutData =
  (tag: string): AppThunk =>
  (dispatch) => {
    report(tag, new Error('Not has required data'));
    dispatch(failCheck());
  };

const endPayment = (): AppThunk => (dispatch) => {
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
};

const showTableOrders = (): AppThunk => (dispatch) => {
  dispatch(endPayment());
  resetNavigationStack({ screenName: 'home' });
  if (navigationRef.isReady()) navigationRef.navigate('dine-in-orders-screen');
};

/** Waits until the server has marked the orders that were paid. */
export const checkDineInTablesPaymentStatus = (): AppThunk => (dispatch, getState) => {
  const tag = 'checkDineInTablesPaymentStatus';
  const state = pressedState(getState());
  if (!selectSelectedOutlet(state)?.outlet_id || !state.userState.authToken) return dispatch(failWithoutData(tag));
  dispatch(checkPayment(tag, 'table', { onPaid: showTableOrders }));
};

const showBillReceipt =
  ({ customer_bill_payment_details: bill }: FlowAnswer, pressed: RootState): AppThunk =>
  (dispatch) => {
    dispatch(endPayment());
    dispatch(setUserEnteredBillValue(0));
    dispatch(setBillingButtonData({}));
    dispatch(setPaymentDetail({ data: { ...bill, outlet: selectSelectedOutlet(pressed) ?? undefined } }));
    dispatch(checkEnded());
    resetNavigationStack({ screenName: 'dine-in-paymentSuccess-screen' });
  };

/** Nothing was taken: "Retry" charges again. */
const returnToCharge = (): AppThunk => (dispatch, getState) => {
  const { charge, payment } = getState().paymentState.paymentMethodData;
  dispatch(actionDispatcher('SET_PAYMENT_METHOD_DATA', { ...charge, payment }));
  dispatch(failCheck(''));
};

/** Reads the record that the server has opened for the bill. */
export const checkBillPaymentStatus = (): AppThunk => (dispatch, getState) => {
  const tag = 'checkBillPaymentStatus';
  if (!getState().paymentState.customerBillPaymentDetail?.id) return dispatch(failWithoutData(tag));
  dispatch(checkPayment(tag, 'bill', { onPaid: showBillReceipt, onRefused: returnToCharge }));
};

/** The payment's own flags stay: the membership screens clear them. */
const showPassReceipt =
  ({ transaction_status }: FlowAnswer): AppThunk =>
  (dispatch) => {
    dispatch(setPaymentMethodData({}));
    dispatch(setPaymentDetail({ data: transaction_status ?? {} }));
    dispatch(checkEnded());
    resetNavigationStack({ screenName: 'club-member-success-screen' });
  };

/** Reads the gateway's record of a club membership. */
export const checkClubMemberShipPaymentStatus = (): AppThunk => (dispatch, getState) => {
  if (!getState().userState.authToken) return dispatch(failCheck());
  dispatch(checkPayment('checkClubMemberShipPaymentStatus', 'club', { onPaid: showPassReceipt }));
};

/** The guest now holds a pass. That is stored the way a login stores it, which then must not count as one. */
const takePass =
  (answer: FlowAnswer, { userState }: RootState): AppThunk =>
  (dispatch) => {
    dispatch(showPassReceipt(answer));
    const { userData, authToken, isclubMembership } = userState;
    const guest = { userData, authToken, isclubMembership, membership: true };
    dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', guest));
    dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
  };

/** Reads the gateway's record of a voucher pass. */
export const checkMemberShipPaymentStatus = (): AppThunk => (dispatch, getState) => {
  if (!getState().userState.authToken) return dispatch(failCheck());
  dispatch(checkPayment('checkMemberShipPaymentStatus', 'voucher', { onPaid: takePass }));
};
