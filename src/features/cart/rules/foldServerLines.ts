import { partition } from 'es-toolkit/array/partition';
import { sortBy } from 'es-toolkit/array/sortBy';
import { uniq } from 'es-toolkit/array/uniq';
import { mapValues } from 'es-toolkit/object/mapValues';
import type { CartItemCustomization, CartItemEntry, CartItems, ServerCartItem } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { addUnits } from './cartUnits';
import { indexOfCustomization } from './checkIsCustomizationExits';
import { partsOf, withUnits } from './entryParts';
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

/** All dishes that are paired with this one in the cart on the phone. */
const existingPartners = (existing: CartItemEntry | undefined): CartItems =>
  Object.assign({}, ...(existing ? partsOf(existing) : []).map(({ children }) => children));

/** Sorts the customisations by their previous position, because the screens identify them by their index. */
const inPreviousOrder = (customizations: CartItemCustomization[], before: CartItemCustomization[]) =>
  sortBy(customizations, [
    (customization) => {
      const index = indexOfCustomization(customization, before);
      return index < 0 ? before.length : index;
    },
  ]);

/** Finds the customisation that the guest added last, because the menu offers to repeat it. */
const latestIndexIn = (customizations: CartItemCustomization[], existing: CartItemEntry | undefined) => {
  const latest = existing?.customizations?.[existing.lastCustomizationIndex ?? 0];
  if (!latest) return 0;
  const index = indexOfCustomization(latest, customizations);
  return index < 0 ? customizations.length - 1 : index;
};

const restorePartnerOrder = (children: CartItems | undefined, existing: CartItems | undefined) =>
  children && { children: mapValues(children, (entry, key) => restoreOrder(entry, existing?.[key])) };

/** Puts the customisations of a dish, and of the dishes paired with it, into the order that they had in `existing`. */
const restoreOrder = (entry: CartItemEntry, existing: CartItemEntry | undefined): CartItemEntry => {
  const before = existing?.customizations ?? [];
  const customizations = inPreviousOrder(entry.customizations ?? [], before).map((customization) => ({
    ...customization,
    ...restorePartnerOrder(customization.children, before[indexOfCustomization(customization, before)]?.children),
  }));
  return {
    ...entry,
    ...restorePartnerOrder(entry.children, existing?.children),
    ...(customizations.length > 0 && {
      customizations,
      lastCustomizationIndex: latestIndexIn(customizations, existing),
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
    const existing = cartItems[key];
    const sources: LineSources = { existing, dish: findDish(line.item_id, existing?.itemCategory?.category_id) };
    if (!sources.existing && !sources.dish) {
      unknown.push(line);
      continue;
    }
    const partners = foldServerLines({
      lines: line.children ?? [],
      cartItems: existingPartners(existing),
      findDish,
      isMember,
    });
    unknown.push(...partners.unknown);
    if (isFree(line)) defaultAddonPrices[key] ??= defaultAddonPriceOf(line, sources);
    const units = withUnits(entryFromServerLine(line, sources, isMember), { children: partners.cartItems });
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
