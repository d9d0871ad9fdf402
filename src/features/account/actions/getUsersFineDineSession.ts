import type { OutletTable } from '@/constants/records/table';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { watchUnfinishedOrder } from '@/features/outlets/actions/watchUnfinishedOrder';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectIsOutcomeUnknown, selectIsPaymentBusy } from '@/features/payments/selectors/paymentInProgress';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import { selectHasCartItems } from '@/store/slices/cartState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const showTableChange = (code: string) =>
  showToast({
    title: [
      label('table_changed_to', 'Active table is '),
      code,
      label('already_has_orders', 'as_you_already_has_orders_on_it'),
    ].join(' '),
  });

/**
 * After a login, brings guests back to the table where they have orders. Doesn't interrupt a payment, an unfinished
 * order at another outlet, or a cart that isn't for a table. The next launch looks for the table again.
 */
export const getUsersFineDineSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const currentTable = selectTableDetail(getState());
  const wouldLoseOrder = dispatch(watchUnfinishedOrder({}));
  const { table_details: tableWithOrders } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (selectAuthToken(getState()) !== authToken || (currentTable && !tableWithOrders)) return;

  const mayMoveTo = (table?: OutletTable) => {
    const state = getState();
    if (selectIsPaymentBusy(state) || selectIsOutcomeUnknown(state)) return false;
    if (currentTable || !table) return true;
    const isCartForTable = isTableService(selectSelectedOrderingMode(state)?.restaurantOrderingMode);
    if (selectHasCartItems(state) && !isCartForTable) return false;
    return !wouldLoseOrder(outletIdOfTable(table), table.code);
  };
  const newTable = await dispatch(fetchTableDetail({ qrData: tableWithOrders?.code, isWanted: mayMoveTo }));
  if (!currentTable || !newTable) return;
  const hasMoved = newTable.code === tableWithOrders?.code && newTable.code !== currentTable.code;
  if (hasMoved) showTableChange(newTable.code);
};
