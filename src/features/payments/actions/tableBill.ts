import { numberFixed } from '@/constants/formats';
import { isSameId } from '@/constants/serverValues';
import { askForTableBill } from '@/features/dine-in/actions/loadAllTableOrders';
import { toPayAt } from '@/features/orders/rules/toPayAt';
import { label } from '@/shell/label';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { soon } from '@/shell/soon';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { openOrderIds } from '../rules/purchase';
import { lastLook } from '../rules/waits';
import { dropPayment } from './leavePayment';

type BillNews = 'settled' | 'changed' | undefined;

/** What a friend or the staff has done to the table's bill since the guest has seen it; nothing without an answer. */
export const askForBillNews =
  ({ flow, amount, table }: Payment): AppThunk<Promise<BillNews>> =>
  async (dispatch) => {
    const bill = flow === 'table' ? await soon(dispatch(askForTableBill()), lastLook) : undefined;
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

/** The guest sees the bill as it is now before they pay, or that they needn't. */
export const returnToTable =
  (news: NonNullable<BillNews>): AppThunk =>
  (dispatch) => {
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
