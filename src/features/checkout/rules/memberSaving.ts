import { readNumber } from '@/constants/readNumber';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';

const variantPriceOf = ({ customizations }: CartItemEntry) =>
  customizations?.[0]?.variant_information?.membership_price ?? null;

/** How much less a member pays for all units of an entry; add-ons cost everybody the same. */
const savingOf = (entry: CartItemEntry) => {
  const quantity = entry.total_quantity || entry.quantity || 1;
  const regular = readNumber(entry.discounted_price) || readNumber(entry.price);
  const member = readNumber(entry.membership_price ?? variantPriceOf(entry)) || regular;
  return (regular - member) * quantity;
};

/** What a club member saves on the cart by the lower prices, coupled dishes of customised ones included. */
export const memberSaving = (cartItems: CartItems) =>
  Object.values(cartItems)
    .flatMap((entry) => [
      entry,
      ...(entry.customizations ?? []).flatMap(({ children }) => Object.values(children ?? {})),
    ])
    .reduce((saving, entry) => saving + savingOf(entry), 0);
