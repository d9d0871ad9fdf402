import { DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import type { CartItems } from '@/constants/records/cart';
import type { Amount, TranslationMap } from '@/constants/records/values';

// Cart data for analytics events. If an offer pairs two dishes, only the first one is included.

/** Returns a dish's name in the language that all analytics events use, whichever language the guest uses. */
export const titleInEventLanguage = (translation: TranslationMap | undefined, eventLanguageId?: number) =>
  translation?.[eventLanguageId || DEFAULT_APP_LANGUAGE_ID]?.title;

/** Returns 0 if one of the amounts isn't a number. */
const sum = (amounts: Amount[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0) || 0;

/** Doesn't need to know whether the guest is a member, because `total_amount` already takes that into account. */
export const getCartTotal = (cartItems: CartItems) => sum(Object.values(cartItems).map((entry) => entry.total_amount));

export const getTotalCartItemQuantity = (cartItems: CartItems) =>
  sum(Object.values(cartItems).map((entry) => entry.total_quantity));

interface ReportedCart {
  cartItems: CartItems;
  eventLanguageId?: number;
  userHasMembership?: boolean;
}

/** Returns one row for each plain dish and one for each customisation, whatever their quantity. */
export const createCartItemsArray = ({ cartItems, eventLanguageId, userHasMembership }: ReportedCart) =>
  Object.entries(cartItems).flatMap(
    ([item_id, { quantity, price, membership_price, translation, customizations = [] }]) => {
      const item_name = titleInEventLanguage(translation, eventLanguageId) ?? '';
      const rowFor = (fullPrice: Amount | undefined, memberPrice: Amount | null | undefined) => ({
        item_id,
        item_name,
        discount: 0,
        item_category: 'item_category',
        value: userHasMembership ? (memberPrice ?? fullPrice) : fullPrice,
      });
      return [
        ...(quantity > 0 ? [rowFor(price, membership_price)] : []),
        ...customizations.map((choice) =>
          rowFor(choice.addon_information?.total_price_with_addon, choice.membership_price),
        ),
      ];
    },
  );
