import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';

interface PartUnits {
  /** Units that the guest pays for. */
  quantity: number;
  /** Units that are free because of an offer. */
  promotional_quantity: number;
  /** The partners of these units: dishes that an offer sells together with them. */
  children?: CartItems;
}

/**
 * The units of a dish that share one customisation, or the plain units, which have none. An entry stores these two
 * kinds differently, so code that counts, lists or moves units uses parts.
 */
export interface EntryPart extends PartUnits {
  /** `undefined` for the plain units. */
  customization?: CartItemCustomization;
  customizationIndex?: number;
}

export type CustomisedPart = EntryPart & Required<Pick<EntryPart, 'customization' | 'customizationIndex'>>;

export const partsOf = (entry: CartItemEntry): [plain: EntryPart, ...customised: CustomisedPart[]] => {
  const { quantity, promotional_quantity = 0, children, customizations = [] } = entry;
  return [
    { quantity, promotional_quantity, children },
    ...customizations.map((customization, customizationIndex) => ({
      customization,
      customizationIndex,
      quantity: customization.addon_information?.quantity ?? 0,
      promotional_quantity: customization.addon_information?.promotional_quantity ?? 0,
      children: customization.children,
    })),
  ];
};

type Index = number | null | undefined;

/**
 * Callers may pass index 0 even if the dish isn't customised. Index 0 then means its plain units. Index -1 means that
 * the customisation has been removed, so it matches none of the dish's units.
 */
const existingIndex = ({ customizations = [] }: CartItemEntry, index: Index) =>
  customizations.length === 0 && index === 0 ? undefined : (index ?? undefined);

export const partAt = (entry: CartItemEntry, index: Index) =>
  partsOf(entry).find(({ customizationIndex }) => customizationIndex === existingIndex(entry, index));

/** Changes the units of one part. Call `recalculateEntry` afterwards to update the entry's totals. */
export const changePart = (entry: CartItemEntry, index: Index, change: Partial<PartUnits>): CartItemEntry => {
  const changedIndex = existingIndex(entry, index);
  if (changedIndex === undefined) return { ...entry, ...change };
  const customizations = entry.customizations?.map((customization, position) => {
    if (position !== changedIndex) return customization;
    const { addon_information: information } = customization;
    return {
      ...customization,
      ...pick(change, ['children']),
      ...(information && { addon_information: { ...information, ...omit(change, ['children']) } }),
    };
  });
  return { ...entry, customizations };
};

/** Returns the entry without its other parts. */
export const onlyPart = (entry: CartItemEntry, { customization }: EntryPart): CartItemEntry =>
  customization
    ? { ...entry, quantity: 0, promotional_quantity: 0, customizations: [customization] }
    : omit(entry, ['customizations']);

/** Sets the number of units, or the paired dishes, of an entry that has only one part. */
export const withUnits = (entry: CartItemEntry, change: Partial<PartUnits>) => changePart(entry, 0, change);
