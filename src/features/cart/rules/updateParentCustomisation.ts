import type { CartItems } from '@/constants/records/cart';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { removeUnits, setEntry } from './cartUnits';
import { addKeepingPosition, type CustomisationOfLine, customiseCartScreenItem } from './customiseCartScreenItem';
import { changePart, onlyPart, partAt, withUnits } from './entryParts';

interface PairEdit extends Pick<CustomisationOfLine, 'cartItems' | 'newUpadtedCartItem' | 'isMember'> {
  line: CartLinePath;
  isPromotionalUpdate?: boolean;
}

/**
 * Changes the choices of a pair's first dish, and moves the second one along with it. For example, if two pizzas are
 * paired with colas and become large, both colas then belong to the large pizzas.
 */
export const updateParentCustomisation = ({ cartItems, line, newUpadtedCartItem, isMember }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = line;
  const entry = cartItems[itemId];
  const partner = entry && partAt(entry, customizationIndex)?.children?.[childId];
  const partnerPart = partner && partAt(partner, childCustomizationIndex);
  if (!partnerPart) return cartItems;

  const { quantity } = partnerPart;
  const cartWithoutPair = removeUnits(cartItems, line, quantity, isMember);
  const movedPartner = withUnits(onlyPart(partner, partnerPart), { promotional_quantity: 0 });
  const movedPair = withUnits(
    // In a pair, `category` is the category of the second dish, so it mustn't change.
    { ...newUpadtedCartItem, category: entry.category },
    { quantity, promotional_quantity: 0, children: setEntry({}, childId, movedPartner, isMember) },
  );
  return addKeepingPosition(cartWithoutPair, itemId, movedPair, cartItems, isMember);
};

/** Changes the choices of a pair's second dish, which is stored inside the first one. */
export const customisePartner = ({ cartItems, line, ...edit }: PairEdit): CartItems => {
  const { itemId, customizationIndex, childId = '', childCustomizationIndex } = line;
  const entry = cartItems[itemId];
  const partners = entry && partAt(entry, customizationIndex)?.children;
  if (!partners) return cartItems;
  const change = { ...edit, cartItems: partners, itemId: childId, customisationIndex: childCustomizationIndex };
  const children = customiseCartScreenItem(change);
  return setEntry(cartItems, itemId, changePart(entry, customizationIndex, { children }), edit.isMember);
};
