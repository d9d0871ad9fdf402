import type { CartItemEntry, CartItems } from '../../src/constants/records/cart.ts';

/** Takes quantities by dish id. Returns the cart that the app would send, without sizes, add-ons or prices. */
export const plainItems = (quantities: Record<number, number>): CartItems =>
  Object.fromEntries(
    Object.entries(quantities).map(([id, quantity]): [string, CartItemEntry] => [
      ` ${id}`,
      { title: '', price: 0, membership_price: null, quantity, total_quantity: quantity, total_amount: 0 },
    ]),
  );
