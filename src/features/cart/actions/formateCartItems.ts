import type { CartItems, ServerCartItem } from '@/constants/records/cart';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { selectMenu } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { foldServerLines } from '../rules/foldServerLines';
import { isFree } from '../rules/serverUnits';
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

/** Gifts that a menu fetched for their sake lacked, too: another one would say the same. */
const giftsOffMenu = new Set<string>();
const isOffMenu = (line: ServerCartItem) => isFree(line) && giftsOffMenu.has(String(line.item_id));

/**
 * Makes a cart of the server's lines. An offer may add a dish that is newer than the menu on the phone: the menu is then
 * fetched once more. Fails when even that does not know what the guest pays for; a gift that is no dish of the menu has no
 * line on the phone, and the bill counts it all the same. An emptied cart stays empty: the lines are of an earlier one.
 */
export const formateCartItems =
  (lines: Lines): AppThunk<Promise<CartItems>> =>
  async (dispatch, getState) => {
    if (Object.keys(lines.existingItems).length === 0) return {};
    const first = dispatch(fold(lines));
    if (first.unknown.every(isOffMenu)) return first.cartItems;
    const menu = selectMenu(getState());
    await waitAtMost(dispatch(refreshMenu()), requiredTimeout);
    const { cartItems, unknown } = dispatch(fold(lines));
    const missing = unknown.filter((line) => !isFree(line));
    if (missing.length > 0) throw new Error(`The menu does not know ${missing.map((line) => line.item_id).join(', ')}`);
    // A menu that could not be fetched tells nothing.
    if (selectMenu(getState()) !== menu) unknown.forEach(({ item_id }) => giftsOffMenu.add(String(item_id)));
    return cartItems;
  };
