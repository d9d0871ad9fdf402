import { numberFixed } from '@/constants/formats';
import { isSameId } from '@/constants/serverValues';
import { wantedCart } from '@/features/cart/selectors/wantedCart';
import { isTableSettled } from '@/features/dine-in/actions/askForTable';
import { askForTableBill } from '@/features/dine-in/actions/askForTableBill';
import { endSession } from '@/features/dine-in/actions/endSession';
import { toPayAt } from '@/features/orders/rules/toPayAt';
import { label } from '@/shell/label';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { soon } from '@/shell/soon';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { Payment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { openOrderIds } from '../rules/purchase';
import { lastLook } from '../rules/waits';
import { backToCart } from './leadToLogin';
import { dropPayment } from './leavePayment';

type BillNews = 'settled' | 'changed' | 'table lost' | undefined;

/** The guest pays for their table, or orders to its bill: others may have settled it. */
export const isAtSharedTable = (state: RootState, { flow }: Payment) =>
  flow === 'table' || (flow === 'cart' && Boolean(wantedCart(state).table?.sessionId));

/** What a friend or the staff has done to the table's bill since the guest has seen it; nothing without an answer. */
export const askForBillNews =
  (payment: Payment): AppThunk<Promise<BillNews>> =>
  async (dispatch, getState) => {
    const { flow, amount, table } = payment;
    if (!isAtSharedTable(getState(), payment)) return undefined;
    if (flow === 'cart') {
      const seat = selectTableDetail(getState());
      return seat && (await soon(isTableSettled(seat))) ? 'table lost' : undefined;
    }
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
