import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import { partsOf } from './entryParts';

/** Each dish of the cart, and what offers couple with it or with one of its customisations. */
const entriesOf = (cartItems: CartItems): CartItemEntry[] =>
  Object.values(cartItems).flatMap((entry) => [
    entry,
    ...partsOf(entry).flatMap(({ children = {} }) => Object.values(children)),
  ]);

interface Cart {
  cartItems: CartItems;
}

/** All units that the guest pays for. */
export const getTotalCartItemsCount = ({ cartItems }: Cart) =>
  entriesOf(cartItems).reduce((count, { total_quantity }) => count + total_quantity, 0);

/** What is only free has an amount, too, but one that its line strikes through. */
export const getCartTotalAmount = ({ cartItems }: Cart) =>
  entriesOf(cartItems).reduce(
    (amount, { total_quantity, total_amount }) => amount + (total_quantity > 0 ? total_amount : 0),
    0,
  );
