import type { CartItemEntry } from '@/constants/records/cart';
import { type CustomisationOfLine, customiseCartScreenItem } from './customiseCartScreenItem';

interface Edit extends Pick<CustomisationOfLine, 'cartItems' | 'itemId' | 'isMember'> {
  itemWithUpdatedCustomisations: CartItemEntry;
  customizationIndex?: number | null;
  isPromotionalUpdate?: boolean;
}

/** `customiseCartScreenItem` with the argument names of the customisation sheet. */
export const customiseCartScreenItem1 = ({ itemWithUpdatedCustomisations, customizationIndex, ...edit }: Edit) =>
  customiseCartScreenItem({
    ...edit,
    newUpadtedCartItem: itemWithUpdatedCustomisations,
    customisationIndex: customizationIndex,
  });
