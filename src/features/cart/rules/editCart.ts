import { omit } from 'es-toolkit/object/omit';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import type { CartLineAddress } from '@/store/slices/modals/itemModals';
import { checkIsCustomizationExits } from './checkIsCustomizationExits';
import { freeUnitsOf, paidUnitsOf, settleEntry } from './settleEntry';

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

export const replace = <Element>(list: Element[], place: number, element: Element) =>
  list.map((held, index) => (index === place ? element : held));

const joinPartners = (held: CartItems | undefined, added: CartItems | undefined, options: PutOptions) =>
  // A partner's place 0 says that nothing is known of it.
  added && { children: putUnits(held ?? {}, added, { ...options, removedIndex: options.removedIndex || undefined }) };

const joinCustomizations = (
  held: CartItemCustomization,
  added: CartItemCustomization,
  options: PutOptions,
): CartItemCustomization => ({
  ...held,
  ...(held.addon_information && {
    addon_information: {
      ...held.addon_information,
      quantity: paidUnitsOf(held) + paidUnitsOf(added),
      promotional_quantity: freeUnitsOf(held) + freeUnitsOf(added),
    },
  }),
  ...joinPartners(held.children, added.children, options),
});

const putCustomization = (entry: CartItemEntry, added: CartItemCustomization, options: PutOptions): CartItemEntry => {
  const { customizations: held = [] } = entry;
  const place = checkIsCustomizationExits({ existingItemsCustomizations: held, newItemCustomizations: added });
  const equal = held[place];
  return equal
    ? {
        ...entry,
        customizations: replace(held, place, joinCustomizations(equal, added, options)),
        lastCustomizationIndex: place,
      }
    : { ...entry, customizations: insert(held, added, options.removedIndex), lastCustomizationIndex: held.length };
};

const joinEntries = (held: CartItemEntry, added: CartItemEntry, options: PutOptions): CartItemEntry => {
  const free = (held.promotional_quantity ?? 0) + (added.promotional_quantity ?? 0);
  const joined = {
    ...held,
    quantity: held.quantity + added.quantity,
    ...(free > 0 && { promotional_quantity: free }),
    ...joinPartners(held.children, added.children, options),
    // The offer that couples the units leads to this category.
    ...(added.children && { category: added.category }),
  };
  return (added.customizations ?? []).reduce((entry, one) => putCustomization(entry, one, options), joined);
};

/**
 * Adds the units of one cart to another. They join an equal part of their entry or make a new one, and take their
 * partners with them; an entry that is there already keeps its own texts and prices.
 */
export const putUnits = (cart: CartItems, units: CartItems, options: PutOptions = {}): CartItems =>
  Object.entries(units).reduce((result, [key, added]) => {
    const held = result[key];
    const entry = settleEntry(held ? joinEntries(held, added, options) : added, options.isMember);
    if (!entry) return result;
    if (held) return { ...result, [key]: entry };
    return Object.fromEntries(insert(Object.entries(result), [key, entry] as const, options.removedIndex));
  }, cart);

/** Names the units of one line: a dish, how it is customised, and what an offer couples with it. */
export type CartPart = Pick<CartLineAddress, 'itemId' | 'customizationIndex' | 'childId' | 'childCustomizationIndex'>;

/** Marks the line that waits for the server. */
export const busyKeyOf = ({ itemId, customizationIndex, childId, childCustomizationIndex }: CartPart) =>
  [itemId, customizationIndex, childId, childCustomizationIndex].join('');

const takePartners = (
  children: CartItems | undefined,
  { childId, childCustomizationIndex }: CartPart,
  count: number,
  isMember: boolean,
) =>
  children &&
  childId && {
    children: takeUnits(children, { itemId: childId, customizationIndex: childCustomizationIndex }, count, isMember),
  };

const withoutUnits = (entry: CartItemEntry, part: CartPart, count: number, isMember: boolean): CartItemEntry => {
  const { customizations = [] } = entry;
  // Lines name the first customisation also where there is none.
  const place = customizations.length > 0 ? part.customizationIndex : undefined;
  const customization = customizations[place ?? -1];
  if (place === undefined || place === null) {
    const quantity = Math.max(0, entry.quantity - count);
    return { ...entry, quantity, ...takePartners(entry.children, part, count, isMember) };
  }
  if (!customization?.addon_information) return entry;
  const quantity = Math.max(0, paidUnitsOf(customization) - count);
  const changed = {
    ...customization,
    addon_information: { ...customization.addon_information, quantity },
    ...takePartners(customization.children, part, count, isMember),
  };
  return { ...entry, customizations: replace(customizations, place, changed) };
};

/** Takes paid units out of a part, each with its partner if the part names one. */
export const takeUnits = (cart: CartItems, part: CartPart, count = 1, isMember = false): CartItems => {
  const entry = cart[part.itemId];
  if (!entry) return cart;
  const left = settleEntry(withoutUnits(entry, part, count, isMember), isMember);
  return left ? { ...cart, [part.itemId]: left } : omit(cart, [part.itemId]);
};
