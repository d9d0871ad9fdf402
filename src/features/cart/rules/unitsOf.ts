import type { CartItems, WantedCart } from '@/constants/records/cart';
import { identityOf } from './checkIsCustomizationExits';
import { partsOf } from './entryParts';
import { unitsAlone } from './recalculateEntry';

/** How many of each thing the guest chose: a dish with its choices and, if it was bought with one, its partner. */
export type Units = WantedCart['units'];

/**
 * What the guest chose, without prices and without what offers give free. Two carts with equal units ask for the same
 * things, whatever was checked or answered in between.
 */
export const unitsOf = (cartItems: CartItems): Units =>
  Object.fromEntries(
    Object.entries(cartItems).flatMap(([key, entry]) =>
      partsOf(entry).flatMap(({ customization, quantity, children = {} }) => {
        const thing = customization ? `${key} ${identityOf(customization)}` : key;
        const alone = unitsAlone(quantity, children);
        const pairs = Object.entries(unitsOf(children)).map(
          ([partner, count]) => [`${thing} +${partner}`, count] as const,
        );
        return alone > 0 ? [[thing, alone] as const, ...pairs] : pairs;
      }),
    ),
  );
