import { sortBy } from 'es-toolkit/array/sortBy';
import { mapValues } from 'es-toolkit/object/mapValues';
import type { CartItemCustomization, CartItemEntry, CartItems, ServerCartItem } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { indexOfCustomization } from './checkIsCustomizationExits';
import { putUnits } from './editCart';
import { changePart, partsOf } from './entryParts';
import { cartKeyOf } from './formateNewItem';
import { defaultAddonPriceOf, isFree, type Known, serverUnits } from './serverUnits';

export type FindDish = (itemId: ServerId, categoryId?: ServerId) => MenuItemView | undefined;

interface Reply {
  lines: ServerCartItem[];
  /** The cart as the phone holds it: the server sends neither translations nor the details of the ordering mode. */
  cartItems: CartItems;
  findDish: FindDish;
  isMember: boolean;
}

interface Folded {
  cartItems: CartItems;
  /** Dishes that neither the cart nor the menu knows. Their lines are left out. */
  unknown: ServerCartItem[];
}

/** Whatever a dish is coupled with, in the cart as it is held. */
const heldPartners = (held: CartItemEntry | undefined): CartItems =>
  Object.assign({}, ...(held ? partsOf(held) : []).map(({ children }) => children));

/** As they stood before, whatever the order of the lines: the screens name a customisation by its place. */
const inPlace = (customizations: CartItemCustomization[], before: CartItemCustomization[]) =>
  sortBy(customizations, [
    (one) => {
      const place = indexOfCustomization(one, before);
      return place < 0 ? before.length : place;
    },
  ]);

const finishPartners = (children: CartItems | undefined, held: CartItems | undefined) =>
  children && { children: mapValues(children, (entry, key) => finish(entry, held?.[key])) };

/** What the guest customised last stays what "repeat" means. */
const finish = (entry: CartItemEntry, held: CartItemEntry | undefined): CartItemEntry => {
  const { customizations: before = [], lastCustomizationIndex = 0 } = held ?? {};
  const customizations = inPlace(entry.customizations ?? [], before).map((one) => ({
    ...one,
    ...finishPartners(one.children, before[indexOfCustomization(one, before)]?.children),
  }));
  const last = before[lastCustomizationIndex];
  const lastPlace = last ? indexOfCustomization(last, customizations) : 0;
  return {
    ...entry,
    ...finishPartners(entry.children, held?.children),
    ...(customizations.length > 0 && {
      customizations,
      lastCustomizationIndex: lastPlace < 0 ? customizations.length - 1 : lastPlace,
    }),
  };
};

/**
 * Reads the lines of a server's reply back into a cart: every line is so many units, paid or free, plain or customised,
 * alone or with partners. In which order they come, and into how many lines they are split, makes no difference.
 */
export const foldServerLines = ({ lines, cartItems, findDish, isMember }: Reply): Folded => {
  const unknown: ServerCartItem[] = [];
  const defaultAddonPrices: { [key: string]: number | undefined } = {};

  const readLine = (cart: CartItems, line: ServerCartItem): CartItems => {
    const key = cartKeyOf(line.item_id);
    const held = cartItems[key];
    const known: Known = { held, dish: findDish(line.item_id, held?.itemCategory?.category_id) };
    if (!known.held && !known.dish) {
      unknown.push(line);
      return cart;
    }
    const partners = foldServerLines({
      lines: line.children ?? [],
      cartItems: heldPartners(held),
      findDish,
      isMember,
    });
    unknown.push(...partners.unknown);
    if (isFree(line)) defaultAddonPrices[key] ??= defaultAddonPriceOf(line, known);
    const units = serverUnits(line, known, isMember);
    const hasPartners = Object.keys(partners.cartItems).length > 0;
    const coupled = hasPartners ? changePart(units, 0, { children: partners.cartItems }) : units;
    return putUnits(cart, { [key]: coupled }, { isMember });
  };

  // An entry takes its prices from the line that comes first: one that is paid for, if there is any.
  const paidFirst = [...lines.filter((line) => !isFree(line)), ...lines.filter(isFree)];
  const folded = paidFirst.reduce(readLine, {});
  const order = [...new Set(lines.map(({ item_id }) => cartKeyOf(item_id)))];
  return {
    cartItems: Object.fromEntries(
      order.flatMap((key) => {
        const entry = folded[key];
        const defaultAddonPrice = defaultAddonPrices[key];
        return entry
          ? [[key, { ...finish(entry, cartItems[key]), ...(defaultAddonPrice && { defaultAddonPrice }) }]]
          : [];
      }),
    ),
    unknown,
  };
};
