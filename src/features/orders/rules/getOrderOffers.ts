import {
  BUY_X_GET_Y,
  FLAT_DISCOUNT,
  FREE_DELIVERY,
  FREE_ITEMS,
  MENU_DISCOUNT,
  PERCENTAGE_DISCOUNT,
} from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';

const flatDiscounts = [PERCENTAGE_DISCOUNT, FLAT_DISCOUNT, BUY_X_GET_Y];
const menuDiscounts = [FREE_ITEMS, MENU_DISCOUNT];

/** Which kinds of offers an order used, and how much they saved. Free delivery has no amount of its own. */
export const getOrderOffers = (order: OrderRecord) => {
  const offers = order.cart?.offers ?? [];
  const ofTypes = (types: string[]) => offers.filter(({ offer_type }) => types.includes(offer_type));
  const discountOf = (types: string[]) =>
    ofTypes(types).reduce((sum, { offer_discount_amount }) => sum + readNumber(offer_discount_amount), 0);

  return {
    isIncludesFreeDeliveryOffer: ofTypes([FREE_DELIVERY]).length > 0,
    isIncludesFlatDiscountOffer: ofTypes(flatDiscounts).length > 0,
    flatDiscountAmount: discountOf(flatDiscounts),
    isIncludesMenuDiscountOrFreeItemOffer: ofTypes(menuDiscounts).length > 0,
    menuDiscountOrFreeItemDiscountAmount: discountOf(menuDiscounts),
  };
};
