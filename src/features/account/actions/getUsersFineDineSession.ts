import type { OutletTable } from '@/constants/records/table';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { outletOfTable } from '@/features/dine-in/rules/outletOfTable';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { watchForOrder } from '@/features/outlets/actions/watchForOrder';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { showBanner } from '@/shell/banner';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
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
 * another outlet, or fills a cart that is for no table, stays with it. The next start offers the table again.
 */
export const getUsersFineDineSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const table = selectTableDetail(getState());
  // The dishes in the cart were ordered where the guest is now.
  const isLedAway = dispatch(watchForOrder({}));
  const { table_details: session } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (selectAuthToken(getState()) !== authToken || (table && !session)) return;

  const isForNoTable = () =>
    selectHasCartItems(getState()) && !isTableService(selectSelectedOrderingMode(getState())?.restaurantOrderingMode);
  const isWanted = (own?: OutletTable) =>
    Boolean(table) || !own || !(isForNoTable() || isLedAway(outletOfTable(own), own.code));
  if (table && session && session.code !== table.code) tellOfTable(session.code);
  await dispatch(fetchTableDetail({ qrData: session?.code, isWanted }));
  // An open cart follows by itself; one that is about to be paid for must lie at that table as well.
  if (isOnPaymentRoute()) void dispatch(sendLocalCartToServer('getUsersFineDineSession'));
};
