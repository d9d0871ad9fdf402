import { sumBy } from 'es-toolkit/math/sumBy';
import { toCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { busyKeyOf, type CartPart } from '@/features/cart/rules/editCart';
import { freeUnitsOf, paidUnitsOf, unitsAlone } from '@/features/cart/rules/settleEntry';
import type { CartLine } from '@/store/slices/modals/itemModals';
import { addonPriceOf } from './addonPriceOf';

/** A dish of a line with what was chosen for it. */
export interface LineName {
  entry: CartLine;
  customization?: CartItemCustomization;
}

export interface LineView {
  key: string;
  /** The dish; below it the one that an offer couples with it. */
  names: LineName[];
  /** What the stepper changes. */
  part: CartPart;
  quantity: number;
  amount: number;
  /** Given free by an offer: only looked at. */
  isPromotional: boolean;
  /** What a free line costs all the same: add-ons beyond those of the offer. */
  extraAmount: number;
}

/** Lines that belong to the one above. */
export interface CoupledLines {
  key: string;
  coupled: CartRow[];
}

export type CartRow = LineView | CoupledLines;

interface Owner {
  itemId: string;
  entry: CartItemEntry;
}

/** The units of a dish that are customised in one way, or not at all. */
interface Part {
  customization?: CartItemCustomization;
  customizationIndex?: number;
}

const partsOf = ({ customizations = [] }: CartItemEntry): Required<Part>[] =>
  customizations.map((customization, customizationIndex) => ({ customization, customizationIndex }));

const paidIn = ({ entry }: Owner, { customization }: Part) =>
  customization?.addon_information ? paidUnitsOf(customization) : entry.quantity;

/** The amount of an entry holds its customised units, too: they have lines of their own. */
const amountOf = ({ entry }: Owner, { customization }: Part) => {
  if (customization?.addon_information) return customization.addon_information.total_amount;
  const customised = partsOf(entry).filter((part) => paidUnitsOf(part.customization) > 0);
  return customised.reduce(
    (left, part) => left - (part.customization.addon_information?.total_amount ?? 0),
    entry.total_amount,
  );
};

const partnersOf = (owner: Owner, part: Part) => (part.customization ?? owner.entry).children ?? {};

/** The units without a partner have a line of their own. */
const aloneIn = (owner: Owner, part: Part) => unitsAlone(paidIn(owner, part), partnersOf(owner, part));

const aloneAmount = (owner: Owner, part: Part) => (amountOf(owner, part) * aloneIn(owner, part)) / paidIn(owner, part);

/** What the units with a partner cost, for each of the partners. */
const amountPerPartner = (owner: Owner, part: Part) =>
  (amountOf(owner, part) - aloneAmount(owner, part)) /
  sumBy(Object.values(partnersOf(owner, part)), ({ total_quantity }) => total_quantity);

const lineOf = ({ itemId, entry }: Owner, address: Omit<CartLine, keyof CartItemEntry | 'item_id'>): CartLine => ({
  ...entry,
  item_id: itemId,
  ...address,
});

/** The add-ons of free units, as far as the offer does not cover them. */
const extraOf = ({ customization }: Part, quantity: number, covered = 0) =>
  customization ? Math.max(0, addonPriceOf(customization) - covered) * quantity : 0;

const paidLine = (owner: Owner, { customization, customizationIndex }: Part): LineView => {
  const part = { itemId: owner.itemId, customizationIndex };
  return {
    key: `paid${busyKeyOf(part)}`,
    names: [{ entry: lineOf(owner, part), customization }],
    part,
    quantity: aloneIn(owner, { customization }),
    amount: aloneAmount(owner, { customization }),
    isPromotional: false,
    extraAmount: 0,
  };
};

const freeLine = (owner: Owner, { customization, customizationIndex }: Part): LineView => {
  const part = { itemId: owner.itemId, customizationIndex };
  const quantity = customization ? freeUnitsOf(customization) : (owner.entry.promotional_quantity ?? 0);
  return {
    key: `free${busyKeyOf(part)}`,
    names: [{ entry: lineOf(owner, { ...part, isPromotionalUpdate: true }), customization }],
    part,
    quantity,
    amount: customization?.addon_information?.total_amount ?? owner.entry.total_amount,
    isPromotional: true,
    extraAmount: extraOf({ customization }, quantity, owner.entry.defaultAddonPrice),
  };
};

const pairLine = (owner: Owner, ownerPart: Part, child: Owner, childPart: Part, isMember: boolean): LineView => {
  const part = {
    itemId: owner.itemId,
    customizationIndex: ownerPart.customizationIndex,
    childId: child.itemId,
    childCustomizationIndex: childPart.customizationIndex,
  };
  const isPromotional = isMember && (owner.entry.promotional_quantity ?? 0) > 0;
  const address = { ...part, isPromotionalUpdate: isPromotional };
  const quantity = paidIn(child, childPart);
  return {
    key: `pair${busyKeyOf(part)}`,
    names: [
      { entry: lineOf(owner, address), customization: ownerPart.customization },
      { entry: lineOf(child, { ...address, isChildItem: true }), customization: childPart.customization },
    ],
    part,
    quantity,
    amount: toCents(amountPerPartner(owner, ownerPart) * quantity + amountOf(child, childPart)),
    isPromotional,
    extraAmount: isPromotional ? extraOf(ownerPart, quantity) : 0,
  };
};

type DrawPaid = (owner: Owner, part: Part) => LineView;

const rowsOfEntry = (owner: Owner, isMember: boolean, drawPaid: DrawPaid): CartRow[] => {
  const { itemId, entry } = owner;
  const customised = partsOf(entry);
  const paidRows = (part: Part, children: CartItems | undefined): CartRow[] => {
    const partners = Object.entries(children ?? {});
    const pairs = partners.map(([childId, childEntry]) => {
      const child = { itemId: childId, entry: childEntry };
      return {
        key: `coupled${itemId}${part.customizationIndex ?? ''}${childId}`,
        coupled: rowsOfEntry(child, isMember, (_, childPart) => pairLine(owner, part, child, childPart, isMember)),
      };
    });
    return aloneIn(owner, part) > 0 ? [...pairs, drawPaid(owner, part)] : pairs;
  };

  return [
    ...customised
      .filter((part) => paidIn(owner, part) > 0)
      .flatMap((part) => paidRows(part, part.customization.children)),
    ...(entry.quantity > 0 ? paidRows({}, entry.children) : []),
    ...customised.filter(({ customization }) => freeUnitsOf(customization) > 0).map((part) => freeLine(owner, part)),
    ...((entry.promotional_quantity ?? 0) > 0 ? [freeLine(owner, {})] : []),
  ];
};

/** What the cart screen lists. Dishes with free units come last. */
export const cartLines = (cartItems: CartItems, isMember: boolean): CartRow[] => {
  const owners = Object.entries(cartItems).map(([itemId, entry]) => ({ itemId, entry }));
  const hasFree = ({ entry }: Owner) => (entry.promotional_quantity ?? 0) > 0;
  return [...owners.filter((owner) => !hasFree(owner)), ...owners.filter(hasFree)].flatMap((owner) =>
    rowsOfEntry(owner, isMember, paidLine),
  );
};
