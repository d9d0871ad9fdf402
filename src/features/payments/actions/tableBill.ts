import { numberFixed } from '@/constants/formats';
import { isSameId } from '@/constants/serverValues';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { leaveSettledTable } from '@/features/checkout/actions/leaveSettledTable';
import { applySessionEnd } from '@/features/dine-in/actions/applySessionEnd';
import { queryIsTableSettled } from '@/features/dine-in/actions/queryTable';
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
import { unpaidOrderIds } from '../rules/purchase';
import { lastCheckTimeout } from '../rules/timeouts';
import { selectAmountToCharge } from '../selectors/amountToPay';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { backToCart, clearCurrentPayment } from './leavePayment';

/** True if the cart belongs to a table's bill that was open when the app last checked. */
const isCartOnTableBill = (state: RootState) =>
  flowOf(state.paymentState) === 'cart' && Boolean(cartSnapshotOf(state).table?.sessionId);

/**
 * Checks right before a payment or an order whether staff have closed the table's bill. Guests who haven't ordered
 * there yet keep the table, and their cart moves to the next bill. Resolves to false if the guest has lost the table or
 * left the page, if the amount has changed, or if the cart couldn't be sent.
 */
export const checkTableBeforePaying = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!isCartOnTableBill(getState())) return true;
  const amountAtPress = selectAmountToCharge(getState());
  const isHere = watchPage();
  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
  const isLost = await dispatch(leaveSettledTable());
  dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
  if (!isHere()) return false;
  if (isLost) {
    dispatch(backToCart());
    return false;
  }
  return selectAmountToCharge(getState()) === amountAtPress && !selectMustSyncBeforePaying(getState());
};

/** Opens the table's orders, where the guest sees what is left to pay. */
const returnToTable =
  (message: string): AppThunk =>
  (dispatch) => {
    dispatch(clearCurrentPayment());
    openAboveHome('dine-in-orders-screen');
    showAppAlert({ title: label('table_billing', 'table billing'), message });
  };

/** Opens the cart, where the guest can choose another table, or stay at this one if they haven't ordered here yet. */
const endSessionAndOpenCart = (): AppThunk => (dispatch) => {
  void dispatch(applySessionEnd());
  dispatch(backToCart());
};

/** The part of `queryBillChange` for guests who are paying the table's bill. */
const queryOrdersChange =
  ({ amount, table }: Payment): AppThunk<Promise<AppThunk | undefined>> =>
  async (dispatch) => {
    const bill = await waitAtMost(dispatch(queryTableBill()), lastCheckTimeout);
    // `undefined` means that the server hasn't answered. If there is nothing left to pay, the bill is `null`.
    if (bill === undefined) return undefined;
    const amountDue = bill ? tableAmountDue(bill) : 0;
    if (amountDue === 0) return returnToTable(label('table_bill_settled', "Your table's bill has already been paid."));
    const unpaidIds = unpaidOrderIds(bill?.orders?.data ?? []);
    const areAllUnpaid = table?.order_ids.every((id) => unpaidIds.some((unpaidId) => isSameId(unpaidId, id)));
    if (numberFixed(amountDue) === amount && areAllUnpaid) return undefined;
    return returnToTable(label('table_bill_changed', "Your table's bill has changed. Please check it before you pay."));
  };

/**
 * A friend or the staff may have changed the table's bill since the guest saw it. If so, resolves to an action that
 * returns the guest to the table's orders or to the cart. Resolves to `undefined` if nothing has changed or the server
 * didn't answer.
 */
export const queryBillChange =
  (payment: Payment): AppThunk<Promise<AppThunk | undefined>> =>
  async (dispatch, getState) => {
    if (isCartOnTableBill(getState())) {
      const cartTable = selectTableDetail(getState());
      const isSettled = cartTable && (await waitAtMost(queryIsTableSettled(cartTable)));
      return isSettled ? endSessionAndOpenCart() : undefined;
    }
    return payment.flow === 'table' ? dispatch(queryOrdersChange(payment)) : undefined;
  };
