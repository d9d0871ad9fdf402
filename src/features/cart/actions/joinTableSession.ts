import type { WantedCart } from '@/constants/records/cart';
import type { ProvisionalTable } from '@/constants/records/table';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import type { AppThunk } from '@/store/thunk';
import { wantedCart } from '../selectors/wantedCart';

/**
 * Friends sit down at a free table: who orders first begins its session, and the carts of the others are refused until
 * they name it. Tells whether the guest belongs to it now. For who has had another session, or comes from another table,
 * the people there may be strangers.
 */
export const joinTableSession =
  ({ table }: WantedCart, tableBefore?: ProvisionalTable): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!table?.id || table.sessionId || tableBefore) return false;
    await waitAtMost(dispatch(refreshTable()), requiredTimeout);
    const joined = wantedCart(getState()).table;
    return joined?.id === table.id && Boolean(joined.sessionId);
  };
