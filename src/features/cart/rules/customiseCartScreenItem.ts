import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import { addUnits, setEntry } from './cartUnits';
import { changePart, type EntryPart, partAt, withUnits } from './entryParts';
import { unitsWithoutPartner } from './recalculateEntry';

/**
 * Decides which units of a line get the new choices. Returns the units to move, and what changes on the line that they
 * leave.
 */
const splitUnits = ({ quantity, promotional_quantity, children }: EntryPart, isFree: boolean) => {
  if (isFree) {
    return { unitsToMove: { quantity: 0, promotional_quantity }, changesToLine: { promotional_quantity: 0 } };
  }
  const unpaired = unitsWithoutPartner(quantity, children);
  if (unpaired > 0) {
    return {
      unitsToMove: { quantity: unpaired, promotional_quantity: 0 },
      changesToLine: { quantity: quantity - unpaired },
    };
  }
  // Units that are paired with another dish have a line of their own, so they only move if every unit is paired.
  return {
    unitsToMove: { quantity, promotional_quantity: 0, children },
    changesToLine: { quantity: 0, children: undefined },
  };
};

export interface CustomisationOfLine {
  cartItems: CartItems;
  /** The key of the entry in `cartItems`. */
  itemId: string;
  /** `undefined` or `null` for the plain units. */
  customisationIndex?: number | null;
  /** One unit with the new choices. */
  newUpadtedCartItem: CartItemEntry;
  isMember: boolean;
}

/** Adds units of a dish to a cart. If the cart no longer contains the dish, uses its position in `previousCart`. */
export const addKeepingPosition = (
  cart: CartItems,
  key: string,
  units: CartItemEntry,
  previousCart: CartItems,
  isMember: boolean,
) =>
  addUnits(
    cart,
    { [key]: units },
    { isMember, insertAt: cart[key] ? undefined : Object.keys(previousCart).indexOf(key) },
  );

const moveUnits = (edit: CustomisationOfLine, isFree: boolean): CartItems => {
  const { cartItems, itemId, customisationIndex, newUpadtedCartItem, isMember } = edit;
  const entry = cartItems[itemId];
  const part = entry && partAt(entry, customisationIndex);
  if (!part) return cartItems;
  const { unitsToMove, changesToLine } = splitUnits(part, isFree);
  const others = setEntry(cartItems, itemId, changePart(entry, customisationIndex, changesToLine), isMember);
  return addKeepingPosition(others, itemId, withUnits(newUpadtedCartItem, unitsToMove), cartItems, isMember);
};

/** Changes the choices of a line's free units. The paid ones keep theirs. */
export const getUpdatedPromotionalItem = (edit: CustomisationOfLine) => moveUnits(edit, true);

/**
 * Changes the choices of a line's paid units, or of its free ones if `isPromotionalUpdate` is true. If the dish already
 * has a line with the new choices, the units join that line.
 */
export const customiseCartScreenItem = ({
  isPromotionalUpdate = false,
  ...edit
}: CustomisationOfLine & { isPromotionalUpdate?: boolean }) =>
  isPromotionalUpdate ? getUpdatedPromotionalItem(edit) : moveUnits(edit, false);
