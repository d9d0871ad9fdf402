import type { CartItems, CartSnapshot } from '@/constants/records/cart';
import { identityOf } from './checkIsCustomizationExits';
import { partsOf } from './entryParts';
import { unitsWithoutPartner } from './recalculateEntry';

/**
 * How many units of each dish the guest chose. Units with different choices or paired dishes are counted separately.
 */
export type Units = CartSnapshot['units'];

/**
 * What the guest chose, without prices and free units. Use it to find out whether two carts contain the same dishes,
 * because a check or a server response may change a cart's other fields.
 */
export const unitsOf = (cartItems: CartItems): Units =>
  Object.fromEntries(
    Object.entries(cartItems).flatMap(([key, entry]) =>
      partsOf(entry).flatMap(({ customization, quantity, children = {} }) => {
        const dishAndChoices = customization ? `${key} ${identityOf(customization)}` : key;
        const unpaired = unitsWithoutPartner(quantity, children);
        const pairs = Object.entries(unitsOf(children)).map(
          ([partner, count]) => [`${dishAndChoices} +${partner}`, count] as const,
        );
        return unpaired > 0 ? [[dishAndChoices, unpaired] as const, ...pairs] : pairs;
      }),
    ),
  );
