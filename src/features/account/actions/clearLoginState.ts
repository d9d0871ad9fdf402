import { actionDispatcher } from '@/store/actionDispatcher';
import { setLoginNextScreen } from '@/store/setters/modals';
import { clearDineInOrders, setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';

/** Ends the login on the phone alone. Addresses, cart and table stay. */
export const clearLoginState = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(clearDineInOrders());
  dispatch(setActiveOrderId(null));
  // Or a later login, asked for elsewhere, would lead to where this one was meant to.
  dispatch(setLoginNextScreen(null));
};
