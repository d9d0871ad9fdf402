import { partition } from 'es-toolkit/array/partition';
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
  /** The dish, or both dishes if the line is a pair. */
  names: LineName[];
  path: CartLinePath;
  quantity: number;
  /** What the line costs. The screen shows it struck through if the line is free. */
  amount: number;
  /** Free because of an offer. The guest can't change the quantity. */
  isPromotional: boolean;
  /** What the guest still pays for a free dish if the offer doesn't cover all of its add-ons. */
  extraAmount: number;
}

/** Pairs of the same two dishes. The screen shows them as a group. */
interface CoupledLines {
  key: string;
  coupled: CartRow[];
}

/**
 * A row of the cart screen. These are the rows for the example at `CartItems`, where the pizza and the cola are a group
 * with one line:
 *
 *     Burger, cheese   1
 *     Burger           2
 *     | Pizza          1
 *     | Cola
 */
export type CartRow = LineView | CoupledLines;

/** Units of a dish with the same choices, together with the dish's entry. */
interface DishPart extends EntryPart {
  itemId: string;
  entry: CartItemEntry;
}

/** Customised units come before plain ones. */
const dishPartsOf = (itemId: string, entry: CartItemEntry): DishPart[] => {
  const [plain, ...customised] = partsOf(entry);
  return [...customised, plain].map((part) => ({ ...part, itemId, entry }));
};

const customisedAmount = ({ customization }: EntryPart) => customization?.addon_information?.total_amount ?? 0;

const amountOf = (part: DishPart) => {
  if (part.customization) return customisedAmount(part);
  // The entry's total also includes the customised units, which have their own lines.
  const paidParts = partsOf(part.entry).filter(({ quantity }) => quantity > 0);
  return part.entry.total_amount - sumBy(paidParts, customisedAmount);
};

/**
 * What `count` units of the part cost. If more dishes are paired with the part than it has units, they share the
 * amount.
 */
const amountOfUnits = (part: DishPart, count: number) => {
  const partnerCount = sumBy(Object.values(part.children ?? {}), ({ total_quantity }) => total_quantity);
  return (amountOf(part) * count) / Math.max(part.quantity, partnerCount);
};

/** What the add-ons of free units cost beyond the amount that the offer covers. */
const extraAmountOf = ({ customization }: DishPart, quantity: number, covered = 0) =>
  customization ? Math.max(0, addonPriceInMode(customization) - covered) * quantity : 0;

const nameOf = ({ itemId, entry, customization }: DishPart, path: CartLinePath): LineName => ({
  entry: { ...entry, item_id: itemId, ...path },
  customization,
});

/** The line for the paid units that aren't paired with another dish. */
const singleLine = (part: DishPart): LineView => {
  const path = { itemId: part.itemId, customizationIndex: part.customizationIndex };
  const quantity = unitsWithoutPartner(part.quantity, part.children);
  return {
    key: `paid${lineKeyOf(path)}`,
    names: [nameOf(part, path)],
    path,
    quantity,
    amount: amountOfUnits(part, quantity),
    isPromotional: false,
    extraAmount: 0,
  };
};

const freeLine = (part: DishPart): LineView => {
  const { itemId, entry, customization, customizationIndex, promotional_quantity: quantity } = part;
  const path = { itemId, customizationIndex, isPromotionalUpdate: true };
  return {
    key: `free${lineKeyOf(path)}`,
    names: [nameOf(part, path)],
    path,
    quantity,
    amount: customization?.addon_information?.total_amount ?? entry.total_amount,
    isPromotional: true,
    extraAmount: extraAmountOf(part, quantity, entry.defaultAddonPrice),
  };
};

const pairLine = (first: DishPart, partner: DishPart, isMember: boolean): LineView => {
  const { quantity } = partner;
  const isPromotional = isMember && (first.entry.promotional_quantity ?? 0) > 0;
  const path = {
    itemId: first.itemId,
    customizationIndex: first.customizationIndex,
    childId: partner.itemId,
    childCustomizationIndex: partner.customizationIndex,
    isPromotionalUpdate: isPromotional,
  };
  return {
    key: `pair${lineKeyOf(path)}`,
    names: [nameOf(first, path), nameOf(partner, { ...path, isChildItem: true })],
    path,
    quantity,
    amount: roundToCents(amountOfUnits(first, quantity) + amountOf(partner)),
    isPromotional,
    extraAmount: isPromotional ? extraAmountOf(first, quantity) : 0,
  };
};

/** The rows of one dish. If it is the second dish of a pair, `first` is the other one. */
const rowsOfDish = (itemId: string, entry: CartItemEntry, isMember: boolean, first?: DishPart): CartRow[] => {
  const parts = dishPartsOf(itemId, entry);
  const rows: CartRow[] = [];
  for (const part of parts.filter(({ quantity }) => quantity > 0)) {
    for (const [partnerId, partner] of Object.entries(part.children ?? {})) {
      const key = `coupled${itemId}${part.customizationIndex ?? ''}${partnerId}`;
      rows.push({ key, coupled: rowsOfDish(partnerId, partner, isMember, part) });
    }
    if (unitsWithoutPartner(part.quantity, part.children) > 0)
      rows.push(first ? pairLine(first, part, isMember) : singleLine(part));
  }
  const freeParts = parts.filter(({ promotional_quantity }) => promotional_quantity > 0);
  return [...rows, ...freeParts.map(freeLine)];
};

/** The rows of the cart screen. Dishes with free units come last, unless the free units are customised. */
export const cartLines = (cartItems: CartItems, isMember: boolean): CartRow[] => {
  const hasFreeUnits = ([, entry]: [string, CartItemEntry]) => (entry.promotional_quantity ?? 0) > 0;
  const [last, others] = partition(Object.entries(cartItems), hasFreeUnits);
  return [...others, ...last].flatMap(([itemId, entry]) => rowsOfDish(itemId, entry, isMember));
};
