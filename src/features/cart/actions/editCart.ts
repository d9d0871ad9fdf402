import type { CartItems } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { updateCart } from './updateCart';

/** Changes the cart on the phone at once, and reverts the change if the sync with the server fails. */
export const editCart =
  (edit: (cartItems: CartItems) => CartItems): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const before = selectCartItems(getState());
    const write = (cartItems: CartItems) => void dispatch(actionDispatcher('CART_EDITED', cartItems));
    write(edit(before));
    return dispatch(updateCart(() => write(before)));
  };
