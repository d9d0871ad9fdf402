import type { CartItems } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { clearLocalCart } from './clearLocalCart';
import { sendCart } from './sendCart';

/** Has the server make a new copy of the cart that is held, or of an edited one. */
export const createCart =
  (items?: CartItems): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(items && Object.keys(items).length === 0 ? clearLocalCart() : sendCart({ items }));
