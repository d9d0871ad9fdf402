import type { OutletTable } from '@/constants/records/table';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { watchUnfinishedOrder } from '@/features/outlets/actions/watchUnfinishedOrder';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectIsOutcomeUnknown, selectIsPaymentBusy } from '@/features/payments/selectors/paymentInProgress';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import { selectHasCartItems } from '@/store/slices/cartState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const tellOfTable = (code: string) =>
  showBanner({
    title: [
      label('table_changed_to', 'Active table is '),
      code,
      label('already_has_orders', 'as_you_already_has_orders_on_it'),
    ].join(' '),
  });

/**
 * Brings a guest who has just logged in back to the table at which they have orders. Whoever has begun something at
 * another outlet, fills a cart that is for no table, or pays by now, stays with it. The next start offers the table again.
 */
export const getUsersFineDineSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const table = selectTableDetail(getState());
  // The dishes in the cart were ordered where the guest is now.
  const isLedAway = dispatch(watchUnfinishedOrder({}));
  const { table_details: session } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (selectAuthToken(getState()) !== authToken || (table && !session)) return;

  const isForNoTable = () =>
    selectHasCartItems(getState()) && !isTableService(selectSelectedOrderingMode(getState())?.restaurantOrderingMode);
  const isPaying = () => selectIsPaymentBusy(getState()) || selectIsOutcomeUnknown(getState());
  const isWanted = (own?: OutletTable) =>
    !isPaying() && (Boolean(table) || !own || !(isForNoTable() || isLedAway(outletIdOfTable(own), own.code)));
  const now = await dispatch(fetchTableDetail({ qrData: session?.code, isWanted }));
  if (table && now && now.code === session?.code && now.code !== table.code) tellOfTable(now.code);
};
