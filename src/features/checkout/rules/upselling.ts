import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { checkIsCustomizationExits } from '@/features/cart/rules/checkIsCustomizationExits';

/**
 * Which units of a dish the card of an addition stands for: those with its usual choices, else the plain ones, else the
 * ones that were added last. Nothing: a tap adds the dish.
 */
export const chosenPart = (
  entry: CartItemEntry | undefined,
  usual: CartItemCustomization | undefined,
): { customizationIndex?: number } | undefined => {
  if (!entry || entry.total_quantity <= 0) return undefined;
  const { customizations = [], quantity, lastCustomizationIndex } = entry;
  const place = usual
    ? checkIsCustomizationExits({ existingItemsCustomizations: customizations, newItemCustomizations: usual })
    : -1;
  if (place >= 0) return { customizationIndex: place };
  if (quantity > 0) return {};
  return usual ? undefined : { customizationIndex: lastCustomizationIndex };
};
