import { clearDeliveryAddress } from '@/store/setters/location';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Drops the cart that has become an order, with the address it went to. */
export const clearLocalOrderCartState = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('CART_HAS_BECOME_ORDER'));
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch(clearDeliveryAddress());
};
