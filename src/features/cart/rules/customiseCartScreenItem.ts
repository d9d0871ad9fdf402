import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import { putUnits, storeEntry } from './editCart';
import { changePart, type EntryPart, partAt } from './entryParts';
import { unitsAlone } from './recalculateEntry';

/** What moves to the new choices, and what the part keeps. Units with a partner have their own line, so they stay. */
const split = ({ quantity, promotional_quantity, children }: EntryPart, isFree: boolean) => {
  if (isFree) return { moved: { quantity: 0, promotional_quantity }, left: { promotional_quantity: 0 } };
  const alone = unitsAlone(quantity, children);
  return alone > 0
    ? { moved: { quantity: alone, promotional_quantity: 0 }, left: { quantity: quantity - alone } }
    : { moved: { quantity, promotional_quantity: 0, children }, left: { quantity: 0, children: undefined } };
};

export interface CustomisationOfLine {
  cartItems: CartItems;
  /** The entry's key. */
  itemId: string;
  /** The customisation that is edited; none for the plain units. */
  customisationIndex?: number | null;
  /** One unit with the new choices. */
  newUpadtedCartItem: CartItemEntry;
  isMember: boolean;
}

/** An entry that had nothing else comes back where it stood. */
export const putBack = (cart: CartItems, key: string, units: CartItemEntry, before: CartItems, isMember: boolean) =>
  putUnits(
    cart,
    { [key]: units },
    { isMember, removedIndex: cart[key] ? undefined : Object.keys(before).indexOf(key) },
  );

const moveUnits = (edit: CustomisationOfLine, isFree: boolean): CartItems => {
  const { cartItems, itemId, customisationIndex, newUpadtedCartItem, isMember } = edit;
  const entry = cartItems[itemId];
  const part = entry && partAt(entry, customisationIndex);
  if (!part) return cartItems;
  const { moved, left } = split(part, isFree);
  const others = storeEntry(cartItems, itemId, changePart(entry, customisationIndex, left), isMember);
  return putBack(others, itemId, changePart(newUpadtedCartItem, 0, moved), cartItems, isMember);
};

/** Gives the units of a line that an offer gives free new choices. Those that are paid for keep theirs. */
export const getUpdatedPromotionalItem = (edit: CustomisationOfLine) => moveUnits(edit, true);

/** Gives all units of a line new choices. They join an equal line of the dish, if there is one; their number stays. */
export const customiseCartScreenItem = ({
  isPromotionalUpdate = false,
  ...edit
}: CustomisationOfLine & { isPromotionalUpdate?: boolean }) =>
  isPromotionalUpdate ? getUpdatedPromotionalItem(edit) : moveUnits(edit, false);
