import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { createCart } from './createCart';
import { updateCart } from './updateCart';

/** Brings the server's copy of the cart in line with the one on the phone. Takes the caller's name. */
export const sendLocalCartToServer =
  (_?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectCartId(getState())) await dispatch(updateCart());
    else if (selectHasCartItems(getState())) await dispatch(createCart());
  };
