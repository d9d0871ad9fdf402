import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { checkIsCustomizationExits } from '@/features/cart/rules/checkIsCustomizationExits';
import { type EntryPart, partAt, partsOf } from '@/features/cart/rules/entryParts';

/**
 * The units that the card of a suggested dish represents: those with the default choices, or else the plain ones. For a
 * dish without default choices, that may also be the customisation that was added last. `undefined` if there are no
 * such units, so that a tap on the card adds the dish.
 */
export const chosenPart = (
  entry: CartItemEntry | undefined,
  defaults: CartItemCustomization | undefined,
): EntryPart | undefined => {
  if (!entry || entry.total_quantity <= 0) return undefined;
  const { customizations: existingItemsCustomizations, lastCustomizationIndex } = entry;
  const [plain] = partsOf(entry);
  if (!defaults) return plain.quantity > 0 ? plain : partAt(entry, lastCustomizationIndex);
  const index = checkIsCustomizationExits({ existingItemsCustomizations, newItemCustomizations: defaults });
  if (index >= 0) return partAt(entry, index);
  return plain.quantity > 0 ? plain : undefined;
};
