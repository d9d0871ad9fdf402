import { partition } from 'es-toolkit/array/partition';
import { sortBy } from 'es-toolkit/array/sortBy';
import { uniq } from 'es-toolkit/array/uniq';
import { mapValues } from 'es-toolkit/object/mapValues';
import type { CartItemCustomization, CartItemEntry, CartItems, ServerCartItem } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { addUnits } from './cartUnits';
import { indexOfCustomization } from './checkIsCustomizationExits';
import { changeOnlyPart, partsOf } from './entryParts';
import { cartKeyOf } from './formateNewItem';
import { defaultAddonPriceOf, entryFromServerLine, isFree, type LineSources } from './serverLines';

export type FindDish = (itemId: ServerId, categoryId?: ServerId) => MenuItemView | undefined;

interface Reply {
  lines: ServerCartItem[];
  /** The cart on the phone. It has the translations and mode details that the server doesn't send. */
  cartItems: CartItems;
  findDish: FindDish;
  isMember: boolean;
}

interface Folded {
  cartItems: CartItems;
  /** Lines whose dish is neither in the cart nor on the menu. `cartItems` doesn't contain them. */
  unknown: ServerCartItem[];
}

/** All partners that a dish has in the cart on the phone. */
const heldPartners = (held: CartItemEntry | undefined): CartItems =>
  Object.assign({}, ...(held ? partsOf(held) : []).map(({ children }) => children));

/** Restores the previous order, because the screens identify a customisation by its index. */
const inPreviousOrder = (customizations: CartItemCustomization[], before: CartItemCustomization[]) =>
  sortBy(customizations, [
    (one) => {
      const index = indexOfCustomization(one, before);
      return index < 0 ? before.length : index;
    },
  ]);

const restorePartnerOrder = (children: CartItems | undefined, held: CartItems | undefined) =>
  children && { children: mapValues(children, (entry, key) => restoreOrder(entry, held?.[key])) };

/**
 * Restores the order of the customisations, and which one was the latest, because the menu offers to repeat that one.
 */
const restoreOrder = (entry: CartItemEntry, held: CartItemEntry | undefined): CartItemEntry => {
  const { customizations: before = [], lastCustomizationIndex = 0 } = held ?? {};
  const customizations = inPreviousOrder(entry.customizations ?? [], before).map((one) => ({
    ...one,
    ...restorePartnerOrder(one.children, before[indexOfCustomization(one, before)]?.children),
  }));
  const last = before[lastCustomizationIndex];
  const lastIndex = last ? indexOfCustomization(last, customizations) : 0;
  return {
    ...entry,
    ...restorePartnerOrder(entry.children, held?.children),
    ...(customizations.length > 0 && {
      customizations,
      lastCustomizationIndex: lastIndex < 0 ? customizations.length - 1 : lastIndex,
    }),
  };
};

/**
 * Converts the lines of a server response back into a cart. Units of the same dish may be split into several lines.
 * Dishes are in the order of the lines, but their customisations keep the order that they have on the phone.
 */
export const foldServerLines = ({ lines, cartItems, findDish, isMember }: Reply): Folded => {
  const unknown: ServerCartItem[] = [];
  // Collected separately, because an entry keeps the fields of its first line, and free lines come last.
  const defaultAddonPrices: { [key: string]: number | undefined } = {};
  let folded: CartItems = {};

  // An entry takes its prices from its first line, so read the paid lines before the free ones.
  const [freeLines, paidLines] = partition(lines, isFree);
  for (const line of [...paidLines, ...freeLines]) {
    const key = cartKeyOf(line.item_id);
    const held = cartItems[key];
    const sources: LineSources = { held, dish: findDish(line.item_id, held?.itemCategory?.category_id) };
    if (!sources.held && !sources.dish) {
      unknown.push(line);
      continue;
    }
    const partners = foldServerLines({
      lines: line.children ?? [],
      cartItems: heldPartners(held),
      findDish,
      isMember,
    });
    unknown.push(...partners.unknown);
    if (isFree(line)) defaultAddonPrices[key] ??= defaultAddonPriceOf(line, sources);
    const units = changeOnlyPart(entryFromServerLine(line, sources, isMember), { children: partners.cartItems });
    folded = addUnits(folded, { [key]: units }, { isMember });
  }

  const keys = uniq(lines.map(({ item_id }) => cartKeyOf(item_id)));
  const entries = keys.flatMap((key) => {
    const entry = folded[key];
    const defaultAddonPrice = defaultAddonPrices[key];
    if (!entry) return [];
    return [[key, { ...restoreOrder(entry, cartItems[key]), ...(defaultAddonPrice && { defaultAddonPrice }) }]];
  });
  return { cartItems: Object.fromEntries(entries), unknown };
};
