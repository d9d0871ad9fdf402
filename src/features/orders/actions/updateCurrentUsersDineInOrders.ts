import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/**
 * Marks the session of the held table as one in which the guest has ordered. The first order opens that session: until
 * the table is loaded anew the mark stands under a missing id, and keeps the table.
 */
export const updateCurrentUsersDineInOrders =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    if (!orderId) return;
    const { usersDineInOrders } = getState().applicationState;
    const session = String(selectTableDetail(getState())?.current_session?.id);
    const marked = { ...usersDineInOrders, [session]: usersDineInOrders[session] ?? {} };
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', marked));
  };
