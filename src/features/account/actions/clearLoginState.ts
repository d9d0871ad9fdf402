import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDineInOrders, setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';

/** Ends the login on the phone alone. Addresses, cart and table stay. */
export const clearLoginState = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(clearDineInOrders());
  dispatch(setActiveOrderId(null));
};
