import type { CartItemEntry } from '@/constants/records/cart';
import { customiseCartScreenItem, type CustomisationOfLine } from './customiseCartScreenItem';

interface Edit extends Pick<CustomisationOfLine, 'cartItems' | 'itemId' | 'isMember'> {
  itemWithUpdatedCustomisations: CartItemEntry;
  customizationIndex?: number | null;
  isPromotionalUpdate?: boolean;
}

/** `customiseCartScreenItem` for callers that name things as the sheet does. */
export const customiseCartScreenItem1 = ({ itemWithUpdatedCustomisations, customizationIndex, ...edit }: Edit) =>
  customiseCartScreenItem({
    ...edit,
    newUpadtedCartItem: itemWithUpdatedCustomisations,
    customisationIndex: customizationIndex,
  });
