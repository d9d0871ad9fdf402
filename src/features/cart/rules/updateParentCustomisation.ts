import type { CartItems } from '@/constants/records/cart';
import { type CartPart, removeUnits, setEntry } from './cartUnits';
import { addKeepingPosition, type CustomisationOfLine, customiseCartScreenItem } from './customiseCartScreenItem';
import { changePart, partAt } from './entryParts';

interface PairEdit extends Pick<CustomisationOfLine, 'cartItems' | 'newUpadtedCartItem' | 'isMember'> {
  part: CartPart;
  isPromotionalUpdate?: boolean;
}

/** Changes the choices of a pair's first dish. The second one moves along with it. */
export const updateParentCustomisation = ({ cartItems, part, newUpadtedCartItem, isMember }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = part;
  const entry = cartItems[itemId];
  const partner = entry && partAt(entry, customizationIndex)?.children?.[childId];
  const partnerPart = partner && partAt(partner, childCustomizationIndex);
  if (!partnerPart) return cartItems;
  const { customization, quantity } = partnerPart;
  const units = { quantity, promotional_quantity: 0 };
  // Move only this part of the partner.
  const only = { ...partner, quantity: 0, promotional_quantity: 0, customizations: customization && [customization] };
  const children = setEntry({}, childId, changePart(only, 0, units), isMember);
  // In a pair, `category` is the partner's category, so it mustn't change.
  const first = { ...newUpadtedCartItem, category: entry.category };
  const others = removeUnits(cartItems, part, quantity, isMember);
  return addKeepingPosition(others, itemId, changePart(first, 0, { ...units, children }), cartItems, isMember);
};

/** Changes the choices of a pair's second dish, which is stored inside the first one. */
export const customisePartner = ({ cartItems, part, ...edit }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = part;
  const entry = cartItems[itemId];
  const partners = entry && partAt(entry, customizationIndex)?.children;
  if (!partners) return cartItems;
  const change = { ...edit, cartItems: partners, itemId: childId, customisationIndex: childCustomizationIndex };
  const children = customiseCartScreenItem(change);
  return setEntry(cartItems, itemId, changePart(entry, customizationIndex, { children }), edit.isMember);
};
