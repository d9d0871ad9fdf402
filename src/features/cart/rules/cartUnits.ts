import { omit } from 'es-toolkit/object/omit';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { checkIsCustomizationExits } from './checkIsCustomizationExits';
import { changePart, type CustomisedPart, type EntryPart, partAt, partsOf } from './entryParts';
import { recalculateEntry } from './recalculateEntry';

interface AddOptions {
  isMember?: boolean;
  /**
   * Where to insert a dish that is new to the cart. If the cart already contains the dish, this is where to insert its
   * new choices or its new paired dish among the existing ones. Defaults to the end.
   */
  insertAt?: number;
}

const insert = <Element>(list: Element[], element: Element, index = list.length) => [
  ...list.slice(0, index),
  element,
  ...list.slice(index),
];

/** Adds the units of `added` to `part`, the part of `entry` with the same choices. */
const addToPart = (entry: CartItemEntry, part: EntryPart, added: EntryPart, options: AddOptions): CartItemEntry => {
  const free = part.promotional_quantity + added.promotional_quantity;
  // Position 0 is ignored for a new paired dish, which is added at the end instead.
  const partnerOptions = { ...options, insertAt: options.insertAt || undefined };
  return changePart(entry, part.customizationIndex, {
    quantity: part.quantity + added.quantity,
    ...(free > 0 && { promotional_quantity: free }),
    ...(added.children && { children: addUnits(part.children ?? {}, added.children, partnerOptions) }),
  });
};

const addCustomisedPart = (entry: CartItemEntry, added: CustomisedPart, options: AddOptions): CartItemEntry => {
  const { customization } = added;
  const { customizations = [] } = entry;
  const index = checkIsCustomizationExits({
    existingItemsCustomizations: customizations,
    newItemCustomizations: customization,
  });
  const part = index < 0 ? undefined : partAt(entry, index);
  if (part) return { ...addToPart(entry, part, added, options), lastCustomizationIndex: index };
  return {
    ...entry,
    customizations: insert(customizations, customization, options.insertAt),
    // The last customisation in the list is treated as the latest, even if the new one was inserted before it.
    lastCustomizationIndex: customizations.length,
  };
};

const addToEntry = (entry: CartItemEntry, added: CartItemEntry, options: AddOptions): CartItemEntry => {
  const [plain] = partsOf(entry);
  const [addedPlain, ...addedCustomised] = partsOf(added);
  const withPlain = addToPart(entry, plain, addedPlain, options);
  // In a pair, `category` is the category of the second dish.
  const start = added.children ? { ...withPlain, category: added.category } : withPlain;
  return addedCustomised.reduce((result, part) => addCustomisedPart(result, part, options), start);
};

/**
 * Adds the units of one cart to another, together with their partners. Units with the same choices are combined. An
 * entry that is already in the cart keeps its name and prices. `CartItems` explains entries, parts and partners.
 */
export const addUnits = (cart: CartItems, units: CartItems, options: AddOptions = {}): CartItems =>
  Object.entries(units).reduce((result, [key, added]) => {
    const existing = result[key];
    const entry = recalculateEntry(existing ? addToEntry(existing, added, options) : added, options.isMember);
    if (!entry) return result;
    if (existing) return { ...result, [key]: entry };
    return Object.fromEntries(insert(Object.entries(result), [key, entry] as const, options.insertAt));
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
  const partnerLine = childId && { itemId: childId, customizationIndex: childCustomizationIndex };
  const changed = changePart(entry, customizationIndex, {
    quantity: Math.max(0, part.quantity + change),
    ...(part.children && partnerLine && { children: changeQuantity(part.children, partnerLine, change, isMember) }),
  });
  return setEntry(cart, itemId, changed, isMember);
};

export const removeUnits = (cart: CartItems, line: CartLinePath, count = 1, isMember = false) =>
  changeQuantity(cart, line, -count, isMember);
