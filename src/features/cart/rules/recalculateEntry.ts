import { omit } from 'es-toolkit/object/omit';
import { toCents } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import { priceUnit } from './priceUnit';

const sum = (amounts: number[]) => toCents(amounts.reduce((total, amount) => total + amount, 0));

/** What is only free keeps the amount that its line strikes through. */
const amountOf = (price: number, paid: number, free: number) => toCents(price * (paid || free));

const paidUnitsOf = ({ addon_information }: CartItemCustomization) => addon_information?.quantity ?? 0;
const freeUnitsOf = ({ addon_information }: CartItemCustomization) => addon_information?.promotional_quantity ?? 0;

/** How many of so many units are bought without a partner. Some offers add more than one to each. */
export const unitsAlone = (units: number, partners: CartItems = {}) =>
  Math.max(0, units - sum(Object.values(partners).map(({ total_quantity }) => total_quantity)));

const hasEntries = (record: object | undefined) => Object.keys(record ?? {}).length > 0;

const settleCustomization = (customization: CartItemCustomization): CartItemCustomization[] => {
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
 * Works out an entry's counts and amounts from its units: nothing else writes them. What has no unit left is taken out,
 * and when that is all, there is no entry.
 */
export const recalculateEntry = (entry: CartItemEntry, isMember = false): CartItemEntry | undefined => {
  const { quantity, promotional_quantity: free = 0, customizations: before = [], lastCustomizationIndex = 0 } = entry;
  const customizations = before.flatMap(settleCustomization);
  if (quantity <= 0 && free <= 0 && customizations.length === 0) return undefined;

  const total_quantity = sum([quantity, ...customizations.map(paidUnitsOf)]);
  const amounts = customizations
    .filter((one) => total_quantity === 0 || paidUnitsOf(one) > 0)
    .map(({ addon_information }) => addon_information?.total_amount ?? 0);
  const plainUnits = total_quantity > 0 ? quantity : free;
  const settled = {
    ...omit(entry, ['customizations', 'lastCustomizationIndex', 'children']),
    total_quantity,
    total_amount: sum([priceUnit(entry, 0, isMember) * plainUnits, ...amounts]),
    // Partners are bought with plain units here; those of a customisation are with it.
    ...(quantity + free > 0 && hasEntries(entry.children) && { children: entry.children }),
  };
  if (customizations.length === 0) return settled;
  const last = customizations.length - 1;
  const hasLostOne = customizations.length < before.length;
  return {
    ...settled,
    customizations,
    lastCustomizationIndex: hasLostOne ? last : Math.min(lastCustomizationIndex, last),
  };
};
