import { sumBy } from 'es-toolkit/math/sumBy';
import { roundToCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { type EntryPart, partsOf } from '@/features/cart/rules/entryParts';
import { lineKeyOf } from '@/features/cart/rules/lineKeyOf';
import { unitsWithoutPartner } from '@/features/cart/rules/recalculateEntry';
import type { CartLine, CartLinePath } from '@/store/slices/modals/itemModals';
import { addonPriceInMode } from './addonPriceInMode';

/** A dish in a cart line, with the choices that the guest made for it. */
export interface LineName {
  entry: CartLine;
  customization?: CartItemCustomization;
}

export interface LineView {
  key: string;
  /** The dish, followed by its partner if an offer pairs it with another dish. */
  names: LineName[];
  path: CartLinePath;
  quantity: number;
  amount: number;
  /** Free because of an offer. The guest can't change the quantity. */
  isPromotional: boolean;
  /** What the guest pays for a free dish, because the offer doesn't cover all of its add-ons. */
  extraAmount: number;
}

/** Pairs of a dish with the same partner. The screen shows them as a group. */
interface CoupledLines {
  key: string;
  coupled: LineView[];
}

export type CartRow = LineView | CoupledLines;

/** The first dish of a pair, its partner, or a dish on its own. */
interface Dish {
  itemId: string;
  entry: CartItemEntry;
}

/** An entry's amount includes its customised units. They have their own lines, so subtract them for the plain one. */
const amountOf = ({ entry }: Dish, { customization }: EntryPart) => {
  if (customization) return customization.addon_information?.total_amount ?? 0;
  return partsOf(entry)
    .filter(({ quantity }) => quantity > 0)
    .reduce((left, part) => left - (part.customization?.addon_information?.total_amount ?? 0), entry.total_amount);
};

/** The units without a partner have a line of their own. */
const aloneIn = ({ quantity, children }: EntryPart) => unitsWithoutPartner(quantity, children);

const aloneAmount = (dish: Dish, part: EntryPart) => (amountOf(dish, part) * aloneIn(part)) / part.quantity;

/** The amount of the dish's paired units, divided by the number of partners. */
const amountPerPartner = (dish: Dish, part: EntryPart) =>
  (amountOf(dish, part) - aloneAmount(dish, part)) /
  sumBy(Object.values(part.children ?? {}), ({ total_quantity }) => total_quantity);

const lineOf = ({ itemId, entry }: Dish, path: CartLinePath): CartLine => ({ ...entry, item_id: itemId, ...path });

/** What the add-ons of free units cost beyond the amount that the offer covers. */
const extraOf = ({ customization }: EntryPart, quantity: number, covered = 0) =>
  customization ? Math.max(0, addonPriceInMode(customization) - covered) * quantity : 0;

const paidLine = (dish: Dish, part: EntryPart): LineView => {
  const { customization, customizationIndex } = part;
  const path = { itemId: dish.itemId, customizationIndex };
  return {
    key: `paid${lineKeyOf(path)}`,
    names: [{ entry: lineOf(dish, path), customization }],
    path,
    quantity: aloneIn(part),
    amount: aloneAmount(dish, part),
    isPromotional: false,
    extraAmount: 0,
  };
};

const freeLine = (dish: Dish, part: EntryPart): LineView => {
  const { customization, customizationIndex, promotional_quantity: quantity } = part;
  const path = { itemId: dish.itemId, customizationIndex, isPromotionalUpdate: true };
  return {
    key: `free${lineKeyOf(path)}`,
    names: [{ entry: lineOf(dish, path), customization }],
    path,
    quantity,
    amount: customization?.addon_information?.total_amount ?? dish.entry.total_amount,
    isPromotional: true,
    extraAmount: extraOf(part, quantity, dish.entry.defaultAddonPrice),
  };
};

const pairLine = (dish: Dish, part: EntryPart, partner: Dish, partnerPart: EntryPart, isMember: boolean): LineView => {
  const isPromotional = isMember && (dish.entry.promotional_quantity ?? 0) > 0;
  const path = {
    itemId: dish.itemId,
    customizationIndex: part.customizationIndex,
    childId: partner.itemId,
    childCustomizationIndex: partnerPart.customizationIndex,
    isPromotionalUpdate: isPromotional,
  };
  const { quantity } = partnerPart;
  return {
    key: `pair${lineKeyOf(path)}`,
    names: [
      { entry: lineOf(dish, path), customization: part.customization },
      { entry: lineOf(partner, { ...path, isChildItem: true }), customization: partnerPart.customization },
    ],
    path,
    quantity,
    amount: roundToCents(amountPerPartner(dish, part) * quantity + amountOf(partner, partnerPart)),
    isPromotional,
    extraAmount: isPromotional ? extraOf(part, quantity) : 0,
  };
};

/** Customised units come before plain ones. */
const partsInOrder = (entry: CartItemEntry) => {
  const [plain, ...customised] = partsOf(entry);
  return [...customised, plain];
};

const paidParts = (entry: CartItemEntry) => partsInOrder(entry).filter(({ quantity }) => quantity > 0);

const freeLines = (dish: Dish) =>
  partsInOrder(dish.entry)
    .filter(({ promotional_quantity }) => promotional_quantity > 0)
    .map((part) => freeLine(dish, part));

/** One group for each dish that is paired with these units. Partners never have partners of their own. */
const pairGroups = (dish: Dish, part: EntryPart, isMember: boolean): CoupledLines[] =>
  Object.entries(part.children ?? {}).map(([itemId, entry]) => {
    const partner = { itemId, entry };
    const pairs = paidParts(entry).map((partnerPart) => pairLine(dish, part, partner, partnerPart, isMember));
    return {
      key: `coupled${dish.itemId}${part.customizationIndex ?? ''}${itemId}`,
      coupled: [...pairs, ...freeLines(partner)],
    };
  });

const rowsOfDish = (dish: Dish, isMember: boolean): CartRow[] => [
  ...paidParts(dish.entry).flatMap((part) => [
    ...pairGroups(dish, part, isMember),
    ...(aloneIn(part) > 0 ? [paidLine(dish, part)] : []),
  ]),
  ...freeLines(dish),
];

/** The rows of the cart screen. Dishes with free units come last, unless the free units are customised. */
export const cartLines = (cartItems: CartItems, isMember: boolean): CartRow[] => {
  const dishes = Object.entries(cartItems).map(([itemId, entry]) => ({ itemId, entry }));
  const hasFree = ({ entry }: Dish) => (entry.promotional_quantity ?? 0) > 0;
  return [...dishes.filter((dish) => !hasFree(dish)), ...dishes.filter(hasFree)].flatMap((dish) =>
    rowsOfDish(dish, isMember),
  );
};
