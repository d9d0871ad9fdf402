import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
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
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const showTableChange = (code: string) =>
  showToast({
    title: [
      label('table_changed_to', 'Active table is '),
      code,
      label('already_has_orders', 'as_you_already_has_orders_on_it'),
    ].join(' '),
  });

const isPaying = (state: RootState) => selectIsPaymentBusy(state) || selectIsOutcomeUnknown(state);

/** Moves guests from their current table to the one where they have orders, and tells them. */
const changeTable =
  (tableBefore: ProvisionalTable, code: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const table = await dispatch(fetchTableDetail({ qrData: code, isWanted: () => !isPaying(getState()) }));
    if (table && table.code !== tableBefore.code && table.code === code) showTableChange(code);
  };

/**
 * Seats guests who have no table, unless that would interrupt an unfinished order at another outlet or a cart that
 * isn't for a table.
 */
const returnToTable =
  (code: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Pass `{}`, so that every dish is treated as an unfinished order, even if it was added before the login.
    const canMoveTo = dispatch(watchUnfinishedOrder({}));
    const isWanted = (table?: OutletTable) => {
      const state = getState();
      if (!table || isPaying(state)) return false;
      const isCartForTable = isTableService(selectSelectedOrderingMode(state)?.restaurantOrderingMode);
      if (selectHasCartItems(state) && !isCartForTable) return false;
      return canMoveTo(outletIdOfTable(table), table.code);
    };
    await dispatch(fetchTableDetail({ qrData: code, isWanted }));
  };

/**
 * After a login, brings guests back to the table where they have orders. Doesn't interrupt a payment. If they can't
 * move now, the next launch looks for the table again.
 */
export const getUsersFineDineSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const tableBefore = selectTableDetail(getState());
  const { table_details: tableWithOrders } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (!tableWithOrders || selectAuthToken(getState()) !== authToken) return;
  if (tableBefore) await dispatch(changeTable(tableBefore, tableWithOrders.code));
  else await dispatch(returnToTable(tableWithOrders.code));
};
