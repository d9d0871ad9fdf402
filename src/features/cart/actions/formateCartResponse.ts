import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type Units, unitsOf } from '../rules/unitsOf';
import { hasSameUnits } from './cartSends';
import { formateCartItems } from './formateCartItems';
import { onCartUpdateException } from './onCartUpdateException';

/**
 * Takes over the lines of the server's cart. What the guest has changed since the server was asked, in `units`, stays:
 * the next send tells the server.
 */
export const formateCartResponse =
  ({ cart_items }: ServerCart, units?: Units): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const existingItems = selectCartItems(getState());
    const asked = units ?? unitsOf(existingItems);
    try {
      const cartItems = hasSameUnits(asked, existingItems)
        ? await dispatch(
            formateCartItems({
              cart_items: cart_items ?? [],
              existingItems,
              userHasMembership: selectIsClubMember(getState()),
            }),
          )
        : existingItems;
      const held = selectCartItems(getState());
      const isNewest = hasSameUnits(asked, held);
      dispatch(actionDispatcher('UPDATE_CART_COMPLETE', isNewest ? cartItems : held));
      if (!isNewest) dispatch(actionDispatcher('SERVER_CART_IS_BEHIND'));
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: 'formateCartResponse' }));
    }
  };
