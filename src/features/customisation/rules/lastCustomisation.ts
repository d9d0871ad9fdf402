import type { CartItemEntry } from '@/constants/records/cart';

/** What was chosen last for a dish of the cart. An index that fits no longer means the last of the list. */
export const lastCustomisation = ({ customizations = [], lastCustomizationIndex = -1 }: Partial<CartItemEntry>) =>
  customizations[lastCustomizationIndex] ?? customizations.at(-1);
