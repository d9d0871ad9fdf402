import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import { partsOf } from './entryParts';

/** All dishes in the cart, including those that an offer pairs with another dish. */
const entriesOf = (cartItems: CartItems): CartItemEntry[] =>
  Object.values(cartItems).flatMap((entry) => [
    entry,
    ...partsOf(entry).flatMap(({ children = {} }) => Object.values(children)),
  ]);

interface Cart {
  cartItems: CartItems;
}

/** Counts only the units that the guest pays for. */
export const getTotalCartItemsCount = ({ cartItems }: Cart) =>
  entriesOf(cartItems).reduce((count, { total_quantity }) => count + total_quantity, 0);

/** Leaves out dishes that are completely free. Their amount is only there to be shown struck through. */
export const getCartTotalAmount = ({ cartItems }: Cart) =>
  entriesOf(cartItems).reduce(
    (amount, { total_quantity, total_amount }) => amount + (total_quantity > 0 ? total_amount : 0),
    0,
  );
