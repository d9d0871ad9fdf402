import { omit } from 'es-toolkit/object/omit';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { putUnits, replace } from './editCart';
import { freeUnitsOf, paidUnitsOf, settleEntry, unitsAlone } from './settleEntry';

interface Lifted {
  rest: CartItemEntry;
  count: number;
  partners?: CartItems;
}

/** Pairs have lines of their own: the units without a partner leave them behind. */
const splitPaid = (units: number, partners: CartItems | undefined) => {
  const alone = unitsAlone(units, partners);
  return alone > 0
    ? { count: alone, left: { quantity: units - alone, children: partners } }
    : { count: units, partners, left: { quantity: 0, children: undefined } };
};

/** Takes the paid units of a line out of their part, or all that an offer gives free. */
const lift = (entry: CartItemEntry, place: number | null | undefined, isFree: boolean): Lifted => {
  const { customizations = [] } = entry;
  const customization = customizations[place ?? -1];
  if (!customization) {
    if (isFree) return { rest: { ...entry, promotional_quantity: 0 }, count: entry.promotional_quantity ?? 0 };
    const { left, ...lifted } = splitPaid(entry.quantity, entry.children);
    return { ...lifted, rest: { ...entry, ...left } };
  }
  const { addon_information: information, children } = customization;
  const withRest = (rest: CartItemCustomization, counts: { quantity?: number; promotional_quantity?: number }) => ({
    ...entry,
    customizations: replace(customizations, place ?? 0, {
      ...rest,
      ...(information && { addon_information: { ...information, ...counts } }),
    }),
  });
  if (isFree) return { rest: withRest(customization, { promotional_quantity: 0 }), count: freeUnitsOf(customization) };
  const { left, ...lifted } = splitPaid(paidUnitsOf(customization), children);
  return { ...lifted, rest: withRest({ ...customization, children: left.children }, { quantity: left.quantity }) };
};

/** So many units with the choices of one. */
export const unitsLike = (unit: CartItemEntry, count: number, isFree: boolean, partners?: CartItems): CartItemEntry => {
  const counts = isFree ? { quantity: 0, promotional_quantity: count } : { quantity: count, promotional_quantity: 0 };
  const together = partners && { children: partners };
  const [customization] = unit.customizations ?? [];
  if (!customization?.addon_information) return { ...unit, ...counts, ...together };
  const addon_information = { ...customization.addon_information, ...counts };
  return { ...unit, customizations: [{ ...customization, addon_information, ...together }] };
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
  if (!entry) return cartItems;
  const { rest, count, partners } = lift(entry, customisationIndex, isFree);
  const left = settleEntry(rest, isMember);
  const others = left ? { ...cartItems, [itemId]: left } : omit(cartItems, [itemId]);
  return putBack(others, itemId, unitsLike(newUpadtedCartItem, count, isFree, partners), cartItems, isMember);
};

/** Gives the units of a line that an offer gives free new choices. Those that are paid for keep theirs. */
export const getUpdatedPromotionalItem = (edit: CustomisationOfLine) => moveUnits(edit, true);

/** Gives all units of a line new choices. They join an equal line of the dish, if there is one; their number stays. */
export const customiseCartScreenItem = ({
  isPromotionalUpdate = false,
  ...edit
}: CustomisationOfLine & { isPromotionalUpdate?: boolean }) =>
  isPromotionalUpdate ? getUpdatedPromotionalItem(edit) : moveUnits(edit, false);
