import type { CartSnapshot } from '@/constants/records/cart';
import type { ProvisionalTable } from '@/constants/records/table';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import type { AppThunk } from '@/store/thunk';
import { cartSnapshotOf } from '../selectors/cartSync';

/**
 * When friends sit down at a free table, the first order starts the table's session. The server then refuses the
 * others' carts until they name that session. Resolves to true if the guest has joined it. Guests who had another
 * session or come from another table don't join, because the people there may be strangers.
 */
export const joinTableSession =
  ({ table }: CartSnapshot, tableBefore?: ProvisionalTable): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!table?.id || table.sessionId || tableBefore) return false;
    await waitAtMost(dispatch(loadTable()), requiredTimeout);
    const joined = cartSnapshotOf(getState()).table;
    return joined?.id === table.id && Boolean(joined.sessionId);
  };
