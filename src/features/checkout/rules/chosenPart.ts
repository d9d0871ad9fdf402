import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { checkIsCustomizationExits } from '@/features/cart/rules/checkIsCustomizationExits';

/**
 * Which units a suggested dish's card stands for: those with the default choices, or else the plain ones. For a dish
 * without default choices, that may also be the customisation that was added last. `undefined` if a tap adds the dish.
 */
export const chosenPart = (
  entry: CartItemEntry | undefined,
  defaults: CartItemCustomization | undefined,
): { customizationIndex?: number } | undefined => {
  if (!entry || entry.total_quantity <= 0) return undefined;
  const { customizations = [], quantity, lastCustomizationIndex } = entry;
  const index = defaults
    ? checkIsCustomizationExits({ existingItemsCustomizations: customizations, newItemCustomizations: defaults })
    : -1;
  if (index >= 0) return { customizationIndex: index };
  if (quantity > 0) return {};
  return defaults ? undefined : { customizationIndex: lastCustomizationIndex };
};
