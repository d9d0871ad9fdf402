import { uniqBy } from 'es-toolkit/array/uniqBy';
import { readNumber } from '@/constants/readNumber';
import type { CartErrors, CartItems, ServerCart, ServerCartItem } from '@/constants/records/cart';
import { cartKeyOf } from './formateNewItem';
import { getCartErrorsMessages } from './getCartErrorsMessages';
import { isFree } from './serverLines';

interface Answer {
  cart?: ServerCart;
  cart_errors?: CartErrors;
}

const unitsIn = (lines: ServerCartItem[], key: string) =>
  lines
    .filter((line) => cartKeyOf(line.item_id) === key && !isFree(line))
    .reduce((sum, { quantity }) => sum + readNumber(quantity), 0);

/**
 * Lists what the server has rejected. If an add-on is sold out, the server also removes its dish but doesn't name it,
 * so the missing dishes are worked out here.
 */
export const cartErrorText = ({ cart, cart_errors: errors }: Answer, cartItems: CartItems, languageId: number) => {
  const hasRejectedAddons = Boolean(errors?.invalid_addon_errors?.length);
  const removedDishes = Object.entries(cartItems)
    .filter(([key, entry]) => hasRejectedAddons && unitsIn(cart?.cart_items ?? [], key) < entry.total_quantity)
    .map(([, entry]) => entry);
  const dishes = uniqBy(
    [...(errors?.invalid_items_errors ?? []), ...removedDishes],
    ({ translation }) => translation?.[languageId]?.title,
  );
  return getCartErrorsMessages({ ...errors, invalid_items_errors: dishes }, languageId);
};
