import { omit } from 'es-toolkit/object/omit';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { CartLineAddress } from '@/store/slices/modals/itemModals';
import { checkIsCustomizationExits } from './checkIsCustomizationExits';
import { changePart, type CustomisedPart, type EntryPart, partAt, partsOf } from './entryParts';
import { recalculateEntry } from './recalculateEntry';

interface PutOptions {
  isMember?: boolean;
  /** Where the entry, customisation or partner goes if it is new; else to the end. */
  removedIndex?: number;
}

const insert = <Element>(list: Element[], element: Element, place = list.length) => [
  ...list.slice(0, place),
  element,
  ...list.slice(place),
];

/** Adds units to the part with the same choices. */
const joinPart = (entry: CartItemEntry, held: EntryPart, added: EntryPart, options: PutOptions): CartItemEntry => {
  const free = held.promotional_quantity + added.promotional_quantity;
  // A partner's place 0 says that nothing is known of it.
  const forPartners = { ...options, removedIndex: options.removedIndex || undefined };
  return changePart(entry, held.customizationIndex, {
    quantity: held.quantity + added.quantity,
    ...(free > 0 && { promotional_quantity: free }),
    ...(added.children && { children: putUnits(held.children ?? {}, added.children, forPartners) }),
  });
};

const putCustomised = (entry: CartItemEntry, added: CustomisedPart, options: PutOptions): CartItemEntry => {
  const { customization } = added;
  const { customizations = [] } = entry;
  const place = checkIsCustomizationExits({
    existingItemsCustomizations: customizations,
    newItemCustomizations: customization,
  });
  const equal = partsOf(entry).find(({ customizationIndex }) => customizationIndex === place);
  return equal
    ? { ...joinPart(entry, equal, added, options), lastCustomizationIndex: place }
    : {
        ...entry,
        customizations: insert(customizations, customization, options.removedIndex),
        lastCustomizationIndex: customizations.length,
      };
};

const joinEntries = (held: CartItemEntry, added: CartItemEntry, options: PutOptions): CartItemEntry => {
  const [plain, ...customised] = partsOf(added);
  const joined = joinPart(held, partsOf(held)[0], plain, options);
  // The offer that couples the units leads to this category.
  const start = added.children ? { ...joined, category: added.category } : joined;
  return customised.reduce((entry, part) => putCustomised(entry, part, options), start);
};

/**
 * Adds the units of one cart to another. They join an equal part of their entry or make a new one, and take their
 * partners with them; an entry that is there already keeps its own texts and prices.
 */
export const putUnits = (cart: CartItems, units: CartItems, options: PutOptions = {}): CartItems =>
  Object.entries(units).reduce((result, [key, added]) => {
    const held = result[key];
    const entry = recalculateEntry(held ? joinEntries(held, added, options) : added, options.isMember);
    if (!entry) return result;
    if (held) return { ...result, [key]: entry };
    return Object.fromEntries(insert(Object.entries(result), [key, entry] as const, options.removedIndex));
  }, cart);

/** Names the units of one line: a dish, how it is customised, and what an offer couples with it. */
export type CartPart = Pick<CartLineAddress, 'itemId' | 'customizationIndex' | 'childId' | 'childCustomizationIndex'>;

/** Marks the line that waits for the server. */
export const busyKeyOf = ({ itemId, customizationIndex, childId, childCustomizationIndex }: CartPart) =>
  [itemId, customizationIndex, childId, childCustomizationIndex].join('');

/** Stores an entry with its counts and amounts worked out. One without units is removed. */
export const storeEntry = (cart: CartItems, key: string, entry: CartItemEntry, isMember = false): CartItems => {
  const settled = recalculateEntry(entry, isMember);
  return settled ? { ...cart, [key]: settled } : omit(cart, [key]);
};

/** Takes paid units out of a part, each with its partner if the part names one. */
export const takeUnits = (cart: CartItems, part: CartPart, count = 1, isMember = false): CartItems => {
  const { itemId, customizationIndex, childId, childCustomizationIndex } = part;
  const entry = cart[itemId];
  const held = entry && partAt(entry, customizationIndex);
  if (!held) return cart;
  const partner = childId && { itemId: childId, customizationIndex: childCustomizationIndex };
  const left = changePart(entry, customizationIndex, {
    quantity: Math.max(0, held.quantity - count),
    ...(held.children && partner && { children: takeUnits(held.children, partner, count, isMember) }),
  });
  return storeEntry(cart, itemId, left, isMember);
};
