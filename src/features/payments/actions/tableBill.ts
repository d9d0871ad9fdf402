import { numberFixed } from '@/constants/formats';
import { isSameId } from '@/constants/serverValues';
import { wantedCart } from '@/features/cart/selectors/wantedCart';
import { leaveSettledTable } from '@/features/checkout/actions/tableShift';
import { endSession } from '@/features/dine-in/actions/endSession';
import { isTableSettled } from '@/features/dine-in/actions/queryTable';
import { queryTableBill } from '@/features/dine-in/actions/queryTableBill';
import { tableAmountDue } from '@/features/orders/rules/tableAmountDue';
import { label } from '@/shell/label';
import { openAboveHome, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { Payment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { openOrderIds } from '../rules/purchase';
import { lastCheckTimeout } from '../rules/timeouts';
import { selectAmount } from '../selectors/amountToPay';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { backToCart } from './leadToLogin';
import { dropPayment } from './leavePayment';

/** The cart is for the bill of a table, which the staff may have closed. */
const isForOpenBill = (state: RootState) =>
  flowOf(state.paymentState) === 'cart' && Boolean(wantedCart(state).table?.sessionId);

/**
 * Right before a cart is paid or ordered. Who has not ordered at the table yet stays when its last bill is closed, and the
 * server hears that their cart is for the next one. False: the guest has lost the table, has left, or would pay another sum
 * than they have seen.
 */
export const joinOpenBill = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!isForOpenBill(getState())) return true;
  const agreed = selectAmount(getState());
  const isHere = watchPage();
  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
  const isLost = await dispatch(leaveSettledTable());
  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
  if (!isHere()) return false;
  if (isLost) dispatch(backToCart());
  return !isLost && selectAmount(getState()) === agreed && !selectMustSyncBeforePaying(getState());
};

/** The guest sees the bill as it is now before they pay, or that they needn't. */
const returnToTable =
  (message: string): AppThunk =>
  (dispatch) => {
    dispatch(dropPayment());
    openAboveHome('dine-in-orders-screen');
    showAppAlert({ title: label('table_billing', 'table billing'), message });
  };

/** In the cart the guest chooses another table, or goes on with the next bill if they had not ordered there yet. */
const leaveTable = (): AppThunk => (dispatch) => {
  void dispatch(endSession());
  dispatch(backToCart());
};

/**
 * A friend or the staff may have changed the table's bill since the guest has seen it. Resolves to the action
 * that tells them, `undefined` without a change or a response.
 */
export const askForBillNews =
  (payment: Payment): AppThunk<Promise<AppThunk | undefined>> =>
  async (dispatch, getState) => {
    const { flow, amount, table } = payment;
    if (isForOpenBill(getState())) {
      const seat = selectTableDetail(getState());
      return seat && (await waitAtMost(isTableSettled(seat))) ? leaveTable() : undefined;
    }
    if (flow !== 'table') return undefined;
    const bill = await waitAtMost(dispatch(queryTableBill()), lastCheckTimeout);
    if (bill === undefined) return undefined;
    const toPay = bill ? tableAmountDue(bill) : 0;
    if (toPay === 0) return returnToTable(label('table_bill_settled', 'The bill of your table has already been paid.'));
    const open = openOrderIds(bill?.orders?.data ?? []);
    const areAllOpen = table?.order_ids.every((id) => open.some((each) => isSameId(each, id)));
    if (numberFixed(toPay) === amount && areAllOpen) return undefined;
    return returnToTable(
      label('table_bill_changed', 'The bill of your table has changed. Please look at it before you pay.'),
    );
  };
