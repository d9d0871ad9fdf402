import {
  BOGO_WITH_VIEW_OFFER,
  BUY_X_GET_Y,
  FLAT_DISCOUNT,
  FREE_ITEMS,
  MENU_DISCOUNT,
  PERCENTAGE_DISCOUNT,
} from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { OutletOffer } from '@/constants/records/offer';
import type { CartState } from '@/store/slices/cartState';

const offThePrice = [PERCENTAGE_DISCOUNT, FLAT_DISCOUNT, BUY_X_GET_Y, MENU_DISCOUNT, BOGO_WITH_VIEW_OFFER];

const savedBy = (offers: OutletOffer[]) =>
  offers.reduce((sum, { offer_discount_amount }) => sum + readNumber(offer_discount_amount), 0);

/** What the offers of a cart are together: whether more may join them, and what they take off. */
export const describeOffers = (offers: OutletOffer[]) => {
  const discounts = offers.filter(({ offer_type }) => offThePrice.includes(offer_type));
  const gifts = offers.filter(({ offer_type }) => offer_type === FREE_ITEMS);
  return {
    hasPromoConsolidation: offers.some(({ promo_consolidation }) => Boolean(promo_consolidation)),
    isClubbingAllowed: offers.length > 0 && offers.every((offer) => Number(offer.allow_offer_clubbing) === 1),
    discounts: { isIncluded: discounts.length > 0, amount: savedBy(discounts) },
    gifts: { isIncluded: gifts.length > 0, amount: savedBy(gifts) },
  };
};

type Announced = CartState['offerListShowedDiscountPopUp'];

/** Which offers of a cart the guest has not been told of yet. Lower prices on the menu speak for themselves. */
export const newsOf = (offers: OutletOffer[], announced: Announced) => {
  const told = offers.filter(({ offer_type }) => offer_type !== MENU_DISCOUNT);
  const news = told.filter(({ offer_id }) => !announced[offer_id]);
  return {
    // Without an offer to tell of, what left the cart is not looked at either.
    announced: told.length > 0 ? Object.fromEntries(told.map(({ offer_id }) => [offer_id, true as const])) : announced,
    ...(news.length > 0 && {
      popUp: {
        amount: savedBy(news),
        offerCode: news.flatMap(({ coupon_code }) => coupon_code || []).join(', '),
      },
    }),
  };
};

interface Room {
  cartOffers: OutletOffer[];
  isOfferClubbingAllowed: boolean;
  isIncudesPromoConsolidationOffer: boolean;
  isCashbackUsed: boolean;
  /** The restaurant lets cashback stand beside any offer. */
  isCashbackCombinable: boolean;
}

/** Whether the offers and the cashback on a cart leave room for one more offer. */
export const hasRoomForOffer = (cart: Room) => {
  const hasOffers = cart.cartOffers.length > 0;
  const doOffersAllow = !hasOffers || cart.isOfferClubbingAllowed;
  const doesCashbackAllow =
    !cart.isCashbackUsed || cart.isCashbackCombinable || (hasOffers && cart.isIncudesPromoConsolidationOffer);
  return doOffersAllow && doesCashbackAllow;
};
