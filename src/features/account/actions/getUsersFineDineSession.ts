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
  const table = selectTableDetail(getState());
  const wouldLoseOrder = dispatch(watchUnfinishedOrder({}));
  const { table_details: session } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (selectAuthToken(getState()) !== authToken || (table && !session)) return;

  const hasCartWithoutTable = () =>
    selectHasCartItems(getState()) && !isTableService(selectSelectedOrderingMode(getState())?.restaurantOrderingMode);
  const isPaying = () => selectIsPaymentBusy(getState()) || selectIsOutcomeUnknown(getState());
  const isWanted = (found?: OutletTable) =>
    !isPaying() &&
    (Boolean(table) || !found || !(hasCartWithoutTable() || wouldLoseOrder(outletIdOfTable(found), found.code)));
  const now = await dispatch(fetchTableDetail({ qrData: session?.code, isWanted }));
  if (table && now && now.code === session?.code && now.code !== table.code) showTableChange(now.code);
};
