import type { CartLinePath } from '@/store/slices/modals/itemModals';

/** Identifies a line of the cart, for example to show which one is being updated. */
export const lineKeyOf = ({ itemId, customizationIndex, childId, childCustomizationIndex }: CartLinePath) =>
  [itemId, customizationIndex, childId, childCustomizationIndex].join('');
