import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { selectTableDetail } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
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
 * Brings a guest who has just logged in back to the table at which they have orders. Whoever is filling a cart without a
 * table stays where they are: the dishes would go to a table, perhaps of another outlet. The next start offers it again.
 */
export const getUsersFineDineSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const table = selectTableDetail(getState());
  const { table_details: session } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (selectAuthToken(getState()) !== authToken) return;
  const isOrderingElsewhere = !table && Object.keys(selectCartItems(getState())).length > 0;
  if (isOrderingElsewhere || (table && !session)) return;
  if (table && session && session.code !== table.code) tellOfTable(session.code);
  await dispatch(fetchTableDetail({ qrData: session?.code }));
};
