import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';
import type { CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';

interface PartUnits {
  /** What the guest pays for. */
  quantity: number;
  /** What an offer gives free. */
  promotional_quantity: number;
  /** What an offer couples with the units. */
  children?: CartItems;
}

/**
 * The units of a dish that are customised in one way, or the plain ones. An entry stores these two differently, so code
 * that counts, lists or moves units uses parts.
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

/** Lines name the first customisation even if the dish has none. */
const existingIndex = ({ customizations = [] }: CartItemEntry, index: Index) =>
  customizations.length > 0 ? (index ?? undefined) : undefined;

export const partAt = (entry: CartItemEntry, index: Index) =>
  partsOf(entry).find(({ customizationIndex }) => customizationIndex === existingIndex(entry, index));

/** Changes the units of one part. `recalculateEntry` has to work out the entry's own counts and amounts afterwards. */
export const changePart = (entry: CartItemEntry, index: Index, change: Partial<PartUnits>): CartItemEntry => {
  const place = existingIndex(entry, index);
  if (place === undefined) return { ...entry, ...change };
  const write = (one: CartItemCustomization): CartItemCustomization => ({
    ...one,
    ...pick(change, ['children']),
    ...(one.addon_information && {
      addon_information: { ...one.addon_information, ...omit(change, ['children']) },
    }),
  });
  return { ...entry, customizations: entry.customizations?.map((one, at) => (at === place ? write(one) : one)) };
};
