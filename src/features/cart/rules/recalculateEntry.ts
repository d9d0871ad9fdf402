import { omit } from 'es-toolkit/object/omit';
import { roundToCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { unitPriceOf } from './unitPriceOf';

const sum = (amounts: number[]) => roundToCents(amounts.reduce((total, amount) => total + amount, 0));

/** If all units are free, their amount is still needed, because it is shown struck through. */
const amountOf = (price: number, paid: number, free: number) => roundToCents(price * (paid || free));

const paidUnitsOf = ({ addon_information }: CartItemCustomization) => addon_information?.quantity ?? 0;
const freeUnitsOf = ({ addon_information }: CartItemCustomization) => addon_information?.promotional_quantity ?? 0;

/** Returns 0 if there are more partners than units. */
export const unitsWithoutPartner = (units: number, partners: CartItems = {}) =>
  Math.max(0, units - sum(Object.values(partners).map(({ total_quantity }) => total_quantity)));

const hasEntries = (record: object | undefined) => Object.keys(record ?? {}).length > 0;

const recalculateCustomization = (customization: CartItemCustomization): CartItemCustomization[] => {
  const { addon_information: information, children } = customization;
  const [paid, free] = [paidUnitsOf(customization), freeUnitsOf(customization)];
  if (!information || (paid <= 0 && free <= 0)) return [];
  const total_amount = amountOf(information.total_price_with_addon, paid, free);
  return [
    {
      ...omit(customization, ['children']),
      addon_information: { ...information, total_amount },
      ...(hasEntries(children) && { children }),
    },
  ];
};

/**
 * Recalculates an entry's totals from its units. Customisations without units are removed. Returns `undefined` if
 * nothing is left.
 */
export const recalculateEntry = (entry: CartItemEntry, isMember = false): CartItemEntry | undefined => {
  const { quantity, promotional_quantity: free = 0, customizations: before = [], lastCustomizationIndex = 0 } = entry;
  const customizations = before.flatMap(recalculateCustomization);
  if (quantity <= 0 && free <= 0 && customizations.length === 0) return undefined;

  const total_quantity = sum([quantity, ...customizations.map(paidUnitsOf)]);
  const areAllFree = total_quantity === 0;
  const amounts = customizations
    .filter((customization) => areAllFree || paidUnitsOf(customization) > 0)
    .map(({ addon_information }) => addon_information?.total_amount ?? 0);
  const plainUnits = areAllFree ? free : quantity;
  const recalculated = {
    ...omit(entry, ['customizations', 'lastCustomizationIndex', 'children']),
    total_quantity,
    total_amount: sum([unitPriceOf(entry, 0, isMember) * plainUnits, ...amounts]),
    // These are the partners of plain units. Customisations have their own.
    ...(quantity + free > 0 && hasEntries(entry.children) && { children: entry.children }),
  };
  if (customizations.length === 0) return recalculated;
  const lastIndex = customizations.length - 1;
  const hasLostOne = customizations.length < before.length;
  return {
    ...recalculated,
    customizations,
    lastCustomizationIndex: hasLostOne ? lastIndex : Math.min(lastCustomizationIndex, lastIndex),
  };
};
