import { FINE_DINE } from '@/constants/appConstants';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { selectSelectedModeKey, selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { checkCurrentUserHasSession } from './checkCurrentUserHasSession';
import { leaveTable } from './endSession';
import { refreshTable } from './refreshTable';
import { showDineInMenu } from './showDineInMenu';

/** Brings a guest back to the table of the outlet at which they have an open bill. */
export const checkForFineDineOrders = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outletId = selectSelectedOutlet(getState())?.outlet_id;
  const mode = selectSelectedModeKey(getState());
  const seat = () => selectTableDetail(getState())?.code;
  const seatBefore = seat();
  const session = await dispatch(checkCurrentUserHasSession({ orderingMode: FINE_DINE }));
  if (!session) return;
  // At another outlet this is asked anew. Whom a link has brought to another table says in the cart which one counts.
  const hasMoved = () =>
    selectSelectedOutlet(getState())?.outlet_id !== outletId ||
    ![undefined, seatBefore, session.outlet_table.code].includes(seat());
  if (hasMoved()) return;
  // The orders are asked for by the session of the attached table.
  if (!selectTableDetail(getState())?.current_session) {
    await dispatch(refreshTable({ qrData: session.outlet_table.code }));
  }
  const { table_details: table, isUnknown } = await dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  if (isUnknown || hasMoved()) return;
  if (!table?.code) return dispatch(leaveTable());
  await dispatch(refreshTable({ qrData: table.code }));
  // Without their table guests find the scanner there.
  const isFineDine = table.ordering_mode?.restaurant_ordering_mode === FINE_DINE;
  if (isFineDine && !hasMoved()) await dispatch(showDineInMenu(mode));
};
