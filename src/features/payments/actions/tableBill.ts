import { numberFixed } from '@/constants/formats';
import { isSameId } from '@/constants/serverValues';
import { wantedCart } from '@/features/cart/selectors/wantedCart';
import { leaveSettledTable } from '@/features/checkout/actions/tableShift';
import { isTableSettled } from '@/features/dine-in/actions/askForTable';
import { askForTableBill } from '@/features/dine-in/actions/askForTableBill';
import { endSession } from '@/features/dine-in/actions/endSession';
import { toPayAt } from '@/features/orders/rules/toPayAt';
import { label } from '@/shell/label';
import { navigationRef, resetNavigationStack, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { soon } from '@/shell/soon';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { Payment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { openOrderIds } from '../rules/purchase';
import { lastLook } from '../rules/waits';
import { selectAmount } from '../selectors/amountToPay';
import { selectIsCartBehind } from '../selectors/isCartBehind';
import { backToCart } from './leadToLogin';
import { dropPayment } from './leavePayment';

type BillNews = 'settled' | 'changed' | 'table lost' | undefined;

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
  return !isLost && selectAmount(getState()) === agreed && !selectIsCartBehind(getState());
};

/** What a friend or the staff has done to the table's bill since the guest has seen it; nothing without an answer. */
export const askForBillNews =
  (payment: Payment): AppThunk<Promise<BillNews>> =>
  async (dispatch, getState) => {
    const { flow, amount, table } = payment;
    if (isForOpenBill(getState())) {
      const seat = selectTableDetail(getState());
      return seat && (await soon(isTableSettled(seat))) ? 'table lost' : undefined;
    }
    if (flow !== 'table') return undefined;
    const bill = await soon(dispatch(askForTableBill()), lastLook);
    if (bill === undefined) return undefined;
    const toPay = bill ? toPayAt(bill) : 0;
    if (toPay === 0) return 'settled';
    const open = openOrderIds(bill?.orders?.data ?? []);
    const areAllOpen = table?.order_ids.every((id) => open.some((each) => isSameId(each, id)));
    return numberFixed(toPay) === amount && areAllOpen ? undefined : 'changed';
  };

/** Home lies below, whatever the guest has come through. */
export const openTableOrders = () => {
  resetNavigationStack({ screenName: 'home' });
  if (navigationRef.isReady()) navigationRef.navigate('dine-in-orders-screen');
};

/**
 * The guest sees the bill as it is now before they pay, or that they needn't. Whose cart has lost its table chooses one, and
 * who has not ordered there yet goes on with the next bill.
 */
export const returnToTable =
  (news: NonNullable<BillNews>): AppThunk =>
  (dispatch) => {
    if (news === 'table lost') {
      void dispatch(endSession());
      return dispatch(backToCart());
    }
    dispatch(dropPayment());
    openTableOrders();
    showAppAlert({
      title: label('table_billing', 'table billing'),
      message:
        news === 'settled'
          ? label('table_bill_settled', 'The bill of your table has already been paid.')
          : label('table_bill_changed', 'The bill of your table has changed. Please look at it before you pay.'),
    });
  };
