import { sumBy } from 'es-toolkit/math/sumBy';
import { roundToCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { busyKeyOf } from '@/features/cart/rules/cartUnits';
import { type EntryPart, partsOf } from '@/features/cart/rules/entryParts';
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
  coupled: CartRow[];
}

export type CartRow = LineView | CoupledLines;

interface Owner {
  itemId: string;
  entry: CartItemEntry;
}

/** An entry's amount includes its customised units. They have their own lines, so subtract them for the plain one. */
const amountOf = ({ entry }: Owner, { customization }: EntryPart) => {
  if (customization) return customization.addon_information?.total_amount ?? 0;
  return partsOf(entry)
    .filter(({ quantity }) => quantity > 0)
    .reduce((left, part) => left - (part.customization?.addon_information?.total_amount ?? 0), entry.total_amount);
};

/** The units without a partner have a line of their own. */
const aloneIn = ({ quantity, children }: EntryPart) => unitsWithoutPartner(quantity, children);

const aloneAmount = (owner: Owner, part: EntryPart) => (amountOf(owner, part) * aloneIn(part)) / part.quantity;

/** The amount of the dish's paired units, divided by the number of partners. */
const amountPerPartner = (owner: Owner, part: EntryPart) =>
  (amountOf(owner, part) - aloneAmount(owner, part)) /
  sumBy(Object.values(part.children ?? {}), ({ total_quantity }) => total_quantity);

const lineOf = ({ itemId, entry }: Owner, path: CartLinePath): CartLine => ({ ...entry, item_id: itemId, ...path });

/** What the add-ons of free units cost beyond the amount that the offer covers. */
const extraOf = ({ customization }: EntryPart, quantity: number, covered = 0) =>
  customization ? Math.max(0, addonPriceInMode(customization) - covered) * quantity : 0;

const paidLine = (owner: Owner, part: EntryPart): LineView => {
  const { customization, customizationIndex } = part;
  const path = { itemId: owner.itemId, customizationIndex };
  return {
    key: `paid${busyKeyOf(path)}`,
    names: [{ entry: lineOf(owner, path), customization }],
    path,
    quantity: aloneIn(part),
    amount: aloneAmount(owner, part),
    isPromotional: false,
    extraAmount: 0,
  };
};

const freeLine = (owner: Owner, part: EntryPart): LineView => {
  const { customization, customizationIndex, promotional_quantity: quantity } = part;
  const path = { itemId: owner.itemId, customizationIndex, isPromotionalUpdate: true };
  return {
    key: `free${busyKeyOf(path)}`,
    names: [{ entry: lineOf(owner, path), customization }],
    path,
    quantity,
    amount: customization?.addon_information?.total_amount ?? owner.entry.total_amount,
    isPromotional: true,
    extraAmount: extraOf(part, quantity, owner.entry.defaultAddonPrice),
  };
};

const pairLine = (
  owner: Owner,
  ownerPart: EntryPart,
  child: Owner,
  childPart: EntryPart,
  isMember: boolean,
): LineView => {
  const isPromotional = isMember && (owner.entry.promotional_quantity ?? 0) > 0;
  const path = {
    itemId: owner.itemId,
    customizationIndex: ownerPart.customizationIndex,
    childId: child.itemId,
    childCustomizationIndex: childPart.customizationIndex,
    isPromotionalUpdate: isPromotional,
  };
  const { quantity } = childPart;
  return {
    key: `pair${busyKeyOf(path)}`,
    names: [
      { entry: lineOf(owner, path), customization: ownerPart.customization },
      { entry: lineOf(child, { ...path, isChildItem: true }), customization: childPart.customization },
    ],
    path,
    quantity,
    amount: roundToCents(amountPerPartner(owner, ownerPart) * quantity + amountOf(child, childPart)),
    isPromotional,
    extraAmount: isPromotional ? extraOf(ownerPart, quantity) : 0,
  };
};

type ToPaidLine = (owner: Owner, part: EntryPart) => LineView;

const rowsOfEntry = (owner: Owner, isMember: boolean, toPaidLine: ToPaidLine): CartRow[] => {
  const { itemId, entry } = owner;
  const [plain, ...customised] = partsOf(entry);
  const parts = [...customised, plain];
  const paidRows = (part: EntryPart): CartRow[] => {
    const pairs = Object.entries(part.children ?? {}).map(([childId, childEntry]) => ({
      key: `coupled${itemId}${part.customizationIndex ?? ''}${childId}`,
      coupled: rowsOfEntry({ itemId: childId, entry: childEntry }, isMember, (child, childPart) =>
        pairLine(owner, part, child, childPart, isMember),
      ),
    }));
    return aloneIn(part) > 0 ? [...pairs, toPaidLine(owner, part)] : pairs;
  };
  return [
    ...parts.filter(({ quantity }) => quantity > 0).flatMap(paidRows),
    ...parts.filter(({ promotional_quantity }) => promotional_quantity > 0).map((part) => freeLine(owner, part)),
  ];
};

/** The rows of the cart screen. Dishes with free units come last, unless the free units are customised. */
export const cartLines = (cartItems: CartItems, isMember: boolean): CartRow[] => {
  const owners = Object.entries(cartItems).map(([itemId, entry]) => ({ itemId, entry }));
  const hasFree = ({ entry }: Owner) => (entry.promotional_quantity ?? 0) > 0;
  return [...owners.filter((owner) => !hasFree(owner)), ...owners.filter(hasFree)].flatMap((owner) =>
    rowsOfEntry(owner, isMember, paidLine),
  );
};
