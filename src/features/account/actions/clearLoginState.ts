import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDineInOrders, setActiveOrderId } from '@/store/setters/orders';
import type { AppThunk } from '@/store/thunk';

/**
 * Removes the login from the phone, together with the guest's orders, bills and payment methods. `forgetAccount` also
 * removes their other data.
 */
export const clearLoginState = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(clearDineInOrders());
  dispatch(setActiveOrderId(null));
};
