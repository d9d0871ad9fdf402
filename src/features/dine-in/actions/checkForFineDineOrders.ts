import { FINE_DINE } from '@/constants/appConstants';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { selectOutletId, selectSelectedModeKey, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { clearTableAndRefreshMenu } from './applySessionEnd';
import { checkCurrentUserHasSession } from './checkCurrentUserHasSession';
import { loadTable } from './loadTable';
import { showDineInMenu } from './showDineInMenu';

/** Returns guests to their table if they have an open bill at the selected outlet. */
export const checkForFineDineOrders = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = getState();
  const session = await dispatch(checkCurrentUserHasSession({ orderingMode: FINE_DINE }));
  if (!session) return;
  const { code } = session.outlet_table;
  // Don't take guests back to that table if they have selected another outlet or opened another table since.
  const hasMoved = () => {
    const tableCode = selectTableDetail(getState())?.code;
    const isAtOtherTable =
      tableCode !== undefined && tableCode !== selectTableDetail(before)?.code && tableCode !== code;
    return isAtOtherTable || selectOutletId(getState()) !== selectOutletId(before);
  };
  if (hasMoved()) return;
  // Loading the orders needs the id of the session, which comes with the table.
  if (!selectTableDetail(getState())?.current_session) await dispatch(loadTable({ qrData: code }));
  const { table_details: table, isUnknown } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (isUnknown || hasMoved()) return;
  if (!table?.code) return dispatch(clearTableAndRefreshMenu());
  await dispatch(loadTable({ qrData: table.code }));
  // Open the tab even if the table didn't load, because the tab then shows the scanner.
  const isFineDine = table.ordering_mode?.restaurant_ordering_mode === FINE_DINE;
  if (isFineDine && !hasMoved()) await dispatch(showDineInMenu(selectSelectedModeKey(before)));
};
