import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { formateCartItems } from './formateCartItems';
import { onCartUpdateException } from './onCartUpdateException';

/**
 * Takes over the lines of the server's cart, unless they are no news any more: what the guest has changed since stays.
 * Tells whether it did.
 */
export const formateCartResponse =
  ({ cart_items }: ServerCart, isNews = () => true): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      const lines = {
        cart_items: cart_items ?? [],
        existingItems: selectCartItems(getState()),
        userHasMembership: selectIsClubMember(getState()),
      };
      const cartItems = isNews() ? await dispatch(formateCartItems(lines)) : {};
      const isTaken = isNews();
      dispatch(isTaken ? actionDispatcher('UPDATE_CART_COMPLETE', cartItems) : actionDispatcher('OTHER_CART_TAKEN'));
      return isTaken;
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: 'formateCartResponse' }));
      return false;
    }
  };
