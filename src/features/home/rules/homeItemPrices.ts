import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import type { MenuItemView } from '@/constants/records/menuViews';

interface Guest {
  isLoggedIn: boolean;
  isMember: boolean;
}

/**
 * What a card of the home screen says about the price. A menu discount does not show here: the dish has it in the cart.
 */
export const homeItemPrices = (item: MenuItemView, { isLoggedIn, isMember }: Guest) => {
  const { price = 0, compare_price = 0, membership_price: modeMemberPrice } = item.orderingModeData;
  const prices = {
    price,
    discounted_price: price,
    compare_price,
    membership_price: isMember ? (modeMemberPrice ?? price) : undefined,
    userHasMembership: isMember,
  };
  const hasMemberPrice = item.membership_price != null && item.membership_price !== '';
  return {
    priceToPay: getPriceToPay(prices),
    struckPrice: getPriceToLineThough(prices),
    /** Stands out in the restaurant's colour. */
    memberPrice: isLoggedIn && isMember && Number(modeMemberPrice) ? modeMemberPrice : undefined,
    /** What others would pay as members. */
    hintedPrice: !isMember && hasMemberPrice ? item.membership_price : undefined,
  };
};
export type HomeItemPrices = ReturnType<typeof homeItemPrices>;
