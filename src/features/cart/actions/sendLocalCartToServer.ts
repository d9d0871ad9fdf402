import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { createCart } from './createCart';
import { updateCart } from './updateCart';

/** Does nothing if the cart is empty and was never sent. Callers may pass their name, which isn't used. */
export const sendLocalCartToServer =
  (_?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectCartId(getState())) await dispatch(updateCart());
    else if (selectHasCartItems(getState())) await dispatch(createCart());
  };
