import type { CartItems } from '@/constants/records/cart';
import { customiseCartScreenItem, type CustomisationOfLine, putBack } from './customiseCartScreenItem';
import { type CartPart, storeEntry, takeUnits } from './editCart';
import { changePart, partAt } from './entryParts';

interface PairEdit extends Pick<CustomisationOfLine, 'cartItems' | 'newUpadtedCartItem' | 'isMember'> {
  part: CartPart;
  isPromotionalUpdate?: boolean;
}

/** Gives the first dish of a pair new choices. The second goes with it. */
export const updateParentCustomisation = ({ cartItems, part, newUpadtedCartItem, isMember }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = part;
  const entry = cartItems[itemId];
  const partner = entry && partAt(entry, customizationIndex)?.children?.[childId];
  const partnerPart = partner && partAt(partner, childCustomizationIndex);
  if (!partnerPart) return cartItems;
  const { customization, quantity } = partnerPart;
  const units = { quantity, promotional_quantity: 0 };
  // The partner's other parts stay where they are.
  const only = { ...partner, quantity: 0, promotional_quantity: 0, customizations: customization && [customization] };
  const children = storeEntry({}, childId, changePart(only, 0, units), isMember);
  // It stays the first of its pair, which leads to the partner's category.
  const first = { ...newUpadtedCartItem, category: entry.category };
  const others = takeUnits(cartItems, part, quantity, isMember);
  return putBack(others, itemId, changePart(first, 0, { ...units, children }), cartItems, isMember);
};

/** Gives the second dish of a pair new choices. It is stored in the part that it is coupled with. */
export const customisePartner = ({ cartItems, part, ...edit }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = part;
  const entry = cartItems[itemId];
  const partners = entry && partAt(entry, customizationIndex)?.children;
  if (!partners) return cartItems;
  const change = { ...edit, cartItems: partners, itemId: childId, customisationIndex: childCustomizationIndex };
  const children = customiseCartScreenItem(change);
  return storeEntry(cartItems, itemId, changePart(entry, customizationIndex, { children }), edit.isMember);
};
