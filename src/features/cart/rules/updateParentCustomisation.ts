import { omit } from 'es-toolkit/object/omit';
import type { CartItems } from '@/constants/records/cart';
import { customiseCartScreenItem, type CustomisationOfLine, putBack, unitsLike } from './customiseCartScreenItem';
import { type CartPart, replace, takeUnits } from './editCart';
import { paidUnitsOf, settleEntry } from './settleEntry';

interface PairEdit extends Pick<CustomisationOfLine, 'cartItems' | 'newUpadtedCartItem' | 'isMember'> {
  part: CartPart;
  isPromotionalUpdate?: boolean;
}

/** The paid units of a partner in one part, alone. */
const partnerIn = (
  partners: CartItems | undefined,
  { childId = '', childCustomizationIndex }: CartPart,
  isMember: boolean,
) => {
  const partner = partners?.[childId];
  const customization = partner?.customizations?.[childCustomizationIndex ?? -1];
  if (!partner) return undefined;
  const alone = {
    ...omit(partner, ['customizations']),
    ...(customization && { quantity: 0, promotional_quantity: 0, customizations: [customization] }),
  };
  const count = customization ? paidUnitsOf(customization) : partner.quantity;
  const units = settleEntry(unitsLike(alone, count, false), isMember);
  return units && { count, units };
};

/** Gives the first dish of a pair new choices. The second goes with it. */
export const updateParentCustomisation = ({ cartItems, part, newUpadtedCartItem, isMember }: PairEdit): CartItems => {
  const entry = cartItems[part.itemId];
  const holder = entry?.customizations?.[part.customizationIndex ?? -1] ?? entry;
  const partner = partnerIn(holder?.children, part, isMember);
  if (!partner || !part.childId) return cartItems;
  const others = takeUnits(cartItems, part, partner.count, isMember);
  // It stays the first of its pair, which leads to the partner's category.
  const first = { ...newUpadtedCartItem, category: entry?.category };
  const pairs = unitsLike(first, partner.count, false, { [part.childId]: partner.units });
  return putBack(others, part.itemId, pairs, cartItems, isMember);
};

/** Gives the second dish of a pair new choices. It lies in the first one, or in one of its customisations. */
export const customisePartner = ({ cartItems, part, ...edit }: PairEdit): CartItems => {
  const entry = cartItems[part.itemId];
  const { customizations = [] } = entry ?? {};
  const place = part.customizationIndex ?? -1;
  const customization = customizations[place];
  const partners = (customization ?? entry)?.children;
  if (!entry || !partners || !part.childId) return cartItems;
  const children = customiseCartScreenItem({
    ...edit,
    cartItems: partners,
    itemId: part.childId,
    customisationIndex: part.childCustomizationIndex,
  });
  const changed = customization
    ? { ...entry, customizations: replace(customizations, place, { ...customization, children }) }
    : { ...entry, children };
  return { ...cartItems, [part.itemId]: settleEntry(changed, edit.isMember) ?? changed };
};
