import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';

/** Clears the cart and its delivery address. Call this once the cart is paid for or has become an order. */
export const clearLocalOrderCartState = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('CART_HAS_BECOME_ORDER'));
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch(clearDeliveryAddress());
};
