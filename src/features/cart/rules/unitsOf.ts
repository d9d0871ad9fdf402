import type { CartItemCustomization, CartItems, WantedCart } from '@/constants/records/cart';
import { identityOf } from './checkIsCustomizationExits';
import { paidUnitsOf, unitsAlone } from './settleEntry';

/** How many of each thing the guest chose: a dish with its choices and, if it was bought with one, its partner. */
export type Units = WantedCart['units'];

const withPartners = (thing: string, count: number, partners: CartItems | undefined): Units => {
  const coupled = Object.entries(unitsOf(partners ?? {}));
  const alone = unitsAlone(count, partners);
  const pairs = coupled.map(([partner, partnerCount]) => [`${thing} +${partner}`, partnerCount] as const);
  return Object.fromEntries(alone > 0 ? [[thing, alone], ...pairs] : pairs);
};

/**
 * What the guest chose, without prices and without what offers give free. Two carts with equal units ask for the same
 * things, whatever was checked or answered in between.
 */
export const unitsOf = (cartItems: CartItems): Units =>
  Object.entries(cartItems).reduce<Units>(
    (units, [key, { quantity, children, customizations = [] }]) => ({
      ...units,
      ...withPartners(key, quantity, children),
      ...customizations.reduce<Units>(
        (own, one: CartItemCustomization) => ({
          ...own,
          ...withPartners(`${key} ${identityOf(one)}`, paidUnitsOf(one), one.children),
        }),
        {},
      ),
    }),
    {},
  );
