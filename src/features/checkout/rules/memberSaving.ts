import { readNumber } from '@/constants/readNumber';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';

const variantPriceOf = ({ customizations }: CartItemEntry) =>
  customizations?.[0]?.variant_information?.membership_price ?? null;

/** How much a member saves on an entry. Add-ons cost the same for everyone. */
const savingOf = (entry: CartItemEntry) => {
  const quantity = entry.total_quantity || entry.quantity || 1;
  const regular = readNumber(entry.discounted_price) || readNumber(entry.price);
  const member = readNumber(entry.membership_price ?? variantPriceOf(entry)) || regular;
  return (regular - member) * quantity;
};

/** What a member saves through lower prices. Leaves out the second dish of a pair if the first one isn't customised. */
export const memberSaving = (cartItems: CartItems) =>
  Object.values(cartItems)
    .flatMap((entry) => [
      entry,
      ...(entry.customizations ?? []).flatMap(({ children }) => Object.values(children ?? {})),
    ])
    .reduce((saving, entry) => saving + savingOf(entry), 0);
