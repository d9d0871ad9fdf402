import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { formateCartItems } from './formateCartItems';
import { onCartUpdateException } from './onCartUpdateException';

/**
 * Replaces the cart's lines with those from the server, and resolves to true if it did. `isCurrent` returns false if
 * the guest has changed the cart since it was sent. The phone then keeps its lines.
 */
export const formateCartResponse =
  ({ cart_items }: ServerCart, isCurrent: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      const lines = {
        cart_items: cart_items ?? [],
        existingItems: selectCartItems(getState()),
        userHasMembership: selectIsClubMember(getState()),
      };
      const cartItems = isCurrent() ? await dispatch(formateCartItems(lines)) : undefined;
      // Check again, because `formateCartItems` may have waited for a menu.
      if (!cartItems || !isCurrent()) {
        dispatch(actionDispatcher('SENT_CART_OUTDATED'));
        return false;
      }
      dispatch(actionDispatcher('UPDATE_CART_COMPLETE', cartItems));
      return true;
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: 'formateCartResponse' }));
      return false;
    }
  };
