import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import type { MenuItemView } from '@/constants/records/menuViews';

interface Guest {
  isLoggedIn: boolean;
  isMember: boolean;
}

/** The prices on home's dish cards. They leave out the menu discount, like the prices on the menu's own cards. */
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
    /** What the guest pays as a member. Highlighted in the brand colour. */
    memberPrice: isLoggedIn && isMember && Number(modeMemberPrice) ? modeMemberPrice : undefined,
    /** What the guest would pay if they were a member. */
    priceIfMember: !isMember && hasMemberPrice ? item.membership_price : undefined,
  };
};
export type HomeItemPrices = ReturnType<typeof homeItemPrices>;
