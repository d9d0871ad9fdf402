import type { CartItems, ServerCartItem } from '@/constants/records/cart';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { selectMenu } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { foldServerLines } from '../rules/foldServerLines';
import { isFree } from '../rules/serverLines';
import { reloadOutdatedMenu } from './reloadOutdatedMenu';

interface Lines {
  cart_items: ServerCartItem[];
  existingItems: CartItems;
  userHasMembership: boolean;
}

/** Free dishes that even a fresh menu doesn't contain. The menu isn't loaded again for them. */
const freeDishesOffMenu = new Set<string>();
const isKnownOffMenu = (line: ServerCartItem) => isFree(line) && freeDishesOffMenu.has(String(line.item_id));

/**
 * Converts the server's lines into cart items. If a dish is neither in the phone's cart nor on its menu, loads the menu
 * again, and throws if a paid dish is still unknown. Unknown free dishes are left out. If the cart on the phone is
 * empty, it stays empty, because the lines belong to an earlier cart.
 */
export const formateCartItems =
  ({ cart_items: lines, existingItems: cartItems, userHasMembership: isMember }: Lines): AppThunk<Promise<CartItems>> =>
  async (dispatch, getState) => {
    if (Object.keys(cartItems).length === 0) return {};
    const foldWithCurrentMenu = () => {
      const menu = currentMenuView(getState());
      return foldServerLines({ lines, cartItems, findDish: (...dish) => menu?.findDish(...dish), isMember });
    };

    const firstTry = foldWithCurrentMenu();
    const mayNeedNewMenu = firstTry.unknown.some((line) => !isKnownOffMenu(line));
    if (!mayNeedNewMenu) return firstTry.cartItems;

    const menuBefore = selectMenu(getState());
    await waitAtMost(dispatch(reloadOutdatedMenu()), requiredTimeout);
    const secondTry = foldWithCurrentMenu();
    const unknownPaid = secondTry.unknown.filter((line) => !isFree(line));
    if (unknownPaid.length > 0)
      throw new Error(`Not on the menu: ${unknownPaid.map((line) => line.item_id).join(', ')}`);
    // Only remember the missing free dishes if the menu was really loaded again.
    if (selectMenu(getState()) !== menuBefore)
      secondTry.unknown.forEach(({ item_id }) => freeDishesOffMenu.add(String(item_id)));
    return secondTry.cartItems;
  };
