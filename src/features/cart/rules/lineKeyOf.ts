import type { CartLinePath } from '@/store/slices/modals/itemModals';

/** Identifies a line of the cart, for example while it is busy. */
export const lineKeyOf = ({ itemId, customizationIndex, childId, childCustomizationIndex }: CartLinePath) =>
  [itemId, customizationIndex, childId, childCustomizationIndex].join('');
