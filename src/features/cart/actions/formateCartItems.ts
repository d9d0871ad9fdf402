import type { CartItems, ServerCartItem } from '@/constants/records/cart';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { longestPatience, soon } from '@/shell/soon';
import type { AppThunk } from '@/store/thunk';
import { foldServerLines } from '../rules/foldServerLines';
import { refreshMenu } from './refreshMenu';

interface Lines {
  cart_items: ServerCartItem[];
  existingItems: CartItems;
  userHasMembership: boolean;
}

const fold =
  ({ cart_items, existingItems, userHasMembership }: Lines): AppThunk<ReturnType<typeof foldServerLines>> =>
  (_, getState) =>
    foldServerLines({
      lines: cart_items,
      cartItems: existingItems,
      findDish: (...dish) => currentMenuView(getState())?.findDish(...dish),
      isMember: userHasMembership,
    });

/**
 * Makes a cart of the server's lines. An offer may add a dish that is newer than the menu on the phone: the menu is then
 * fetched once more. Fails when even that does not know it. An emptied cart stays empty: the lines are of an earlier one.
 */
export const formateCartItems =
  (lines: Lines): AppThunk<Promise<CartItems>> =>
  async (dispatch) => {
    if (Object.keys(lines.existingItems).length === 0) return {};
    const first = dispatch(fold(lines));
    if (first.unknown.length === 0) return first.cartItems;
    await soon(dispatch(refreshMenu()), longestPatience);
    const { cartItems, unknown } = dispatch(fold(lines));
    if (unknown.length > 0) throw new Error(`The menu does not know ${unknown.join(', ')}`);
    return cartItems;
  };
