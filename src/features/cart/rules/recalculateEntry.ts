import { omit } from 'es-toolkit/object/omit';
import { roundToCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { type EntryPart, partsOf } from './entryParts';
import { unitPriceOf } from './unitPriceOf';

const sum = (amounts: number[]) => roundToCents(amounts.reduce((total, amount) => total + amount, 0));

/**
 * How many of `units` aren't paired with one of the `partners`. For example, 2 of 3 pizzas if an offer pairs one with a
 * cola. Returns 0 if there are more partners than units.
 */
export const unitsWithoutPartner = (units: number, partners: CartItems = {}) =>
  Math.max(0, units - sum(Object.values(partners).map(({ total_quantity }) => total_quantity)));

const hasUnits = ({ quantity, promotional_quantity }: EntryPart) => quantity > 0 || promotional_quantity > 0;

type PricedPart = EntryPart & { unitPrice: number };

/** What the paid units cost. If all units are free, what they would cost, which the screen shows struck through. */
const amountOf = (parts: PricedPart[]) => {
  const areAllFree = parts.every(({ quantity }) => quantity === 0);
  return sum(parts.map((part) => part.unitPrice * (areAllFree ? part.promotional_quantity : part.quantity)));
};

const hasPartners = (partners: CartItems = {}) => Object.keys(partners).length > 0;

const withAmount = (
  { addon_information: information, children, ...choices }: CartItemCustomization,
  total_amount: number,
): CartItemCustomization => ({
  ...choices,
  ...(information && { addon_information: { ...information, total_amount } }),
  ...(hasPartners(children) && { children }),
});

/**
 * Recalculates an entry's totals from its units. Customisations without units are removed. Returns `undefined` if
 * nothing is left.
 */
export const recalculateEntry = (entry: CartItemEntry, isMember = false): CartItemEntry | undefined => {
  const plainPrice = unitPriceOf(entry, 0, isMember);
  const parts = partsOf(entry)
    .filter(hasUnits)
    .map((part) => ({
      ...part,
      unitPrice: part.customization?.addon_information?.total_price_with_addon ?? plainPrice,
    }));
  if (parts.length === 0) return undefined;

  const plain = parts.find(({ customization }) => !customization);
  const customizations = parts.flatMap((part) =>
    part.customization ? [withAmount(part.customization, amountOf([part]))] : [],
  );
  const recalculated = {
    ...omit(entry, ['customizations', 'lastCustomizationIndex', 'children']),
    total_quantity: sum(parts.map(({ quantity }) => quantity)),
    total_amount: amountOf(parts),
    ...(hasPartners(plain?.children) && { children: plain?.children }),
  };
  if (customizations.length === 0) return recalculated;
  const lastIndex = customizations.length - 1;
  const hasLostOne = customizations.length < (entry.customizations?.length ?? 0);
  return {
    ...recalculated,
    customizations,
    // If a customisation has been removed, the last remaining one is treated as the latest.
    lastCustomizationIndex: hasLostOne ? lastIndex : Math.min(entry.lastCustomizationIndex ?? 0, lastIndex),
  };
};
