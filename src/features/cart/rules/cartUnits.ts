import { omit } from 'es-toolkit/object/omit';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { checkIsCustomizationExits } from './checkIsCustomizationExits';
import { changePart, type CustomisedPart, type EntryPart, partAt, partsOf } from './entryParts';
import { recalculateEntry } from './recalculateEntry';

interface AddOptions {
  isMember?: boolean;
  /** Where to insert the entry, customisation or partner if it is new. Defaults to the end. */
  removedIndex?: number;
}

const insert = <Element>(list: Element[], element: Element, index = list.length) => [
  ...list.slice(0, index),
  element,
  ...list.slice(index),
];

/** Adds the units of `added` to `held`, the part of `entry` with the same choices. */
const joinPart = (entry: CartItemEntry, held: EntryPart, added: EntryPart, options: AddOptions): CartItemEntry => {
  const free = held.promotional_quantity + added.promotional_quantity;
  // Unlike for dishes, 0 doesn't count as a position here, so the partner is added at the end.
  const forPartners = { ...options, removedIndex: options.removedIndex || undefined };
  return changePart(entry, held.customizationIndex, {
    quantity: held.quantity + added.quantity,
    ...(free > 0 && { promotional_quantity: free }),
    ...(added.children && { children: addUnits(held.children ?? {}, added.children, forPartners) }),
  });
};

const addCustomised = (entry: CartItemEntry, added: CustomisedPart, options: AddOptions): CartItemEntry => {
  const { customization } = added;
  const { customizations = [] } = entry;
  const index = checkIsCustomizationExits({
    existingItemsCustomizations: customizations,
    newItemCustomizations: customization,
  });
  const held = index < 0 ? undefined : partAt(entry, index);
  if (held) return { ...joinPart(entry, held, added, options), lastCustomizationIndex: index };
  return {
    ...entry,
    customizations: insert(customizations, customization, options.removedIndex),
    // The last position, even if the customisation was inserted before it.
    lastCustomizationIndex: customizations.length,
  };
};

const joinEntries = (held: CartItemEntry, added: CartItemEntry, options: AddOptions): CartItemEntry => {
  const [plain, ...customised] = partsOf(added);
  const joined = joinPart(held, partsOf(held)[0], plain, options);
  // In a pair, `category` is the partner's category.
  const start = added.children ? { ...joined, category: added.category } : joined;
  return customised.reduce((entry, part) => addCustomised(entry, part, options), start);
};

/**
 * Adds the units of one cart to another, together with their partners. Units with the same choices are combined. An
 * entry that is already in the cart keeps its name and prices.
 */
export const addUnits = (cart: CartItems, units: CartItems, options: AddOptions = {}): CartItems =>
  Object.entries(units).reduce((result, [key, added]) => {
    const held = result[key];
    const entry = recalculateEntry(held ? joinEntries(held, added, options) : added, options.isMember);
    if (!entry) return result;
    if (held) return { ...result, [key]: entry };
    return Object.fromEntries(insert(Object.entries(result), [key, entry] as const, options.removedIndex));
  }, cart);

/** Adds or replaces an entry and recalculates its totals. An entry without units is removed. */
export const setEntry = (cart: CartItems, key: string, entry: CartItemEntry, isMember = false): CartItems => {
  const recalculated = recalculateEntry(entry, isMember);
  return recalculated ? { ...cart, [key]: recalculated } : omit(cart, [key]);
};

/** Changes the number of paid units in a cart line. If the line is a pair, its second dish changes along with it. */
export const changeQuantity = (cart: CartItems, line: CartLinePath, change: number, isMember = false): CartItems => {
  const { itemId, customizationIndex, childId, childCustomizationIndex } = line;
  const entry = cart[itemId];
  const part = entry && partAt(entry, customizationIndex);
  if (!part) return cart;
  const partner = childId && { itemId: childId, customizationIndex: childCustomizationIndex };
  const changed = changePart(entry, customizationIndex, {
    quantity: Math.max(0, part.quantity + change),
    ...(part.children && partner && { children: changeQuantity(part.children, partner, change, isMember) }),
  });
  return setEntry(cart, itemId, changed, isMember);
};

export const removeUnits = (cart: CartItems, line: CartLinePath, count = 1, isMember = false) =>
  changeQuantity(cart, line, -count, isMember);
