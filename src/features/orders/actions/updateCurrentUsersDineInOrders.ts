import type { ServerId } from '@/constants/records/values';
import { addOrderedSession } from '@/features/dine-in/rules/orderedSessions';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Remembers that the guest has ordered in the table's current session, so that they keep the table. */
export const updateCurrentUsersDineInOrders =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    if (!orderId) return;
    const { usersDineInOrders } = getState().applicationState;
    const sessionId = selectTableDetail(getState())?.current_session?.id;
    dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', addOrderedSession(usersDineInOrders, sessionId)));
  };
