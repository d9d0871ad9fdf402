import { FINE_DINE } from '@/constants/appConstants';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchSessions } from './fetchSessions';
import { queryTable } from './queryTable';

/**
 * Call this after a link has started the app at a table. If the guest has an open bill at another table, the cart will
 * ask them which of the two tables the order is for.
 */
export const checkForBillAtOtherTable =
  (tableCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return;
    const sessions = (await dispatch(fetchSessions({ isStart: true }))) ?? [];
    const tables = sessions.map(({ outlet_table }) => outlet_table);
    const tableWithBill = tables.find(({ ordering_mode }) => ordering_mode?.ordering_mode === FINE_DINE);
    if (!tableWithBill || tables.some(({ code }) => code === tableCode)) return;
    const table = (await queryTable(tableWithBill.code)).data?.outlets;
    if (table && isWanted()) dispatch(setPreviouslyScannedTable({ data: table, isShowTableChangeAlert: true }));
  };
