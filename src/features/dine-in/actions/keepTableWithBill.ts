import { FINE_DINE } from '@/constants/appConstants';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchSessions } from './fetchSessions';
import { queryTable } from './queryTable';

/** A link has started the app at a table: where the guest has a bill at another one, the cart asks which of them counts. */
export const keepTableWithBill =
  (tableCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return;
    const sessions = (await dispatch(fetchSessions({ isStart: true }))) ?? [];
    const tables = sessions.map(({ outlet_table }) => outlet_table);
    const own = tables.find(({ ordering_mode }) => ordering_mode?.ordering_mode === FINE_DINE);
    if (!own || tables.some(({ code }) => code === tableCode)) return;
    const table = (await queryTable(own.code)).data?.outlets;
    if (table && isWanted()) dispatch(setPreviouslyScannedTable({ data: table, isShowTableChangeAlert: true }));
  };
