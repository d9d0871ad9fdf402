import type { CartItemEntry } from '@/constants/records/cart';

/** The choices made last for a dish in the cart, or the last ones in the list if the index is out of date. */
export const lastCustomisation = ({ customizations = [], lastCustomizationIndex = -1 }: Partial<CartItemEntry>) =>
  customizations[lastCustomizationIndex] ?? customizations.at(-1);
