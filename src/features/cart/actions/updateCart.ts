import type { CartItems } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { createCart } from './createCart';
import { sendCart } from './sendCart';

/**
 * Changes the server's copy of the cart to the one that is held, or to an edited one: the phone then takes that over from
 * the answer. A copy that is being paid for is left alone, and another one made.
 */
export const updateCart =
  (items?: CartItems): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartId, transactionInitiatedCartId } = getState().cartState;
    const isFree = cartId && cartId !== transactionInitiatedCartId;
    await dispatch(isFree ? sendCart({ items, cartId }) : createCart(items));
  };
