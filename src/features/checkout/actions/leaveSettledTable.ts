import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { applySessionEnd } from '@/features/dine-in/actions/applySessionEnd';
import { queryIsTableSettled } from '@/features/dine-in/actions/queryTable';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/**
 * Checks whether the guest's table has been settled, because an order would then go to an empty table or to strangers.
 * Resolves to true if the guest has left the table. If they haven't ordered there yet, they stay, and the cart is sent
 * again for the next bill.
 */
export const leaveSettledTable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const table = selectTableDetail(getState());
  const isForTable = Boolean(cartSnapshotOf(getState()).table);
  if (!table || !isForTable || !(await waitAtMost(queryIsTableSettled(table)))) return false;
  const isStaying = await dispatch(applySessionEnd());
  if (isStaying) await dispatch(sendLocalCartToServer('leaveSettledTable'));
  return !isStaying;
};
