import { DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import type { CartItems } from '@/constants/records/cart';
import type { Amount, TranslationMap } from '@/constants/records/values';

// The cart as the analytics see it: what an offer couples with a dish is left out.

/** Events name everything in one language, whatever the guest reads. */
export const eventTitle = (translation: TranslationMap | undefined, eventLanguageId?: number) =>
  translation?.[eventLanguageId || DEFAULT_APP_LANGUAGE_ID]?.title;

const sum = (amounts: Amount[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0) || 0;

/** The lines hold member prices already where the guest is a member. */
export const getCartTotal = (cartItems: CartItems) => sum(Object.values(cartItems).map((entry) => entry.total_amount));

export const getTotalCartItemQuantity = (cartItems: CartItems) =>
  sum(Object.values(cartItems).map((entry) => entry.total_quantity));

interface Rows {
  cartItems: CartItems;
  eventLanguageId?: number;
  userHasMembership?: boolean;
}

/** One row for the plain units of an entry and one for each of its customisations, however many were ordered. */
export const createCartItemsArray = ({ cartItems, eventLanguageId, userHasMembership }: Rows) =>
  Object.entries(cartItems).flatMap(
    ([item_id, { quantity, price, membership_price, translation, customizations = [] }]) => {
      const item_name = eventTitle(translation, eventLanguageId) ?? '';
      const row = (memberPrice: Amount | null | undefined, value: Amount | undefined) => ({
        item_id,
        item_name,
        discount: 0,
        item_category: 'item_category',
        value: (userHasMembership ? memberPrice : undefined) ?? value,
      });
      return [
        ...(quantity > 0 ? [row(membership_price, price)] : []),
        ...customizations.map((choice) =>
          row(choice.membership_price, choice.addon_information?.total_price_with_addon),
        ),
      ];
    },
  );
