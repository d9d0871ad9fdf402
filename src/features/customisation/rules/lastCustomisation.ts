import type { CartItemEntry } from '@/constants/records/cart';

/** The customisation that was added last. If its index is missing or out of date, the last one in the list. */
export const lastCustomisation = ({ customizations = [], lastCustomizationIndex = -1 }: Partial<CartItemEntry>) =>
  customizations[lastCustomizationIndex] ?? customizations.at(-1);
