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

const discountTypes = [PERCENTAGE_DISCOUNT, FLAT_DISCOUNT, BUY_X_GET_Y, MENU_DISCOUNT, BOGO_WITH_VIEW_OFFER];

const savedBy = (offers: OutletOffer[]) =>
  offers.reduce((sum, { offer_discount_amount }) => sum + readNumber(offer_discount_amount), 0);

/** Summarises a cart's offers: whether they can be combined with others, and how much they save. */
export const describeOffers = (offers: OutletOffer[]) => {
  const discounts = offers.filter(({ offer_type }) => discountTypes.includes(offer_type));
  const gifts = offers.filter(({ offer_type }) => offer_type === FREE_ITEMS);
  return {
    hasPromoConsolidation: offers.some(({ promo_consolidation }) => Boolean(promo_consolidation)),
    isClubbingAllowed: offers.length > 0 && offers.every((offer) => Number(offer.allow_offer_clubbing) === 1),
    discounts: { isIncluded: discounts.length > 0, amount: savedBy(discounts) },
    gifts: { isIncluded: gifts.length > 0, amount: savedBy(gifts) },
  };
};

type Announced = CartState['offerListShowedDiscountPopUp'];

/**
 * Returns the pop-up for offers that are new to the guest, and the updated record of announced offers. Menu discounts
 * aren't announced, because the menu already shows the lower prices.
 */
export const discountAnnouncement = (offers: OutletOffer[], announced: Announced) => {
  if (offers.length === 0) return { announced: {} };
  const withoutMenuDiscounts = offers.filter(({ offer_type }) => offer_type !== MENU_DISCOUNT);
  // If there are only menu discounts, don't change the record, even if it lists offers that have left the cart.
  if (withoutMenuDiscounts.length === 0) return { announced };
  const newOffers = withoutMenuDiscounts.filter(({ offer_id }) => !announced[offer_id]);
  const codes = newOffers.map(({ coupon_code }) => coupon_code).filter(Boolean);
  return {
    announced: Object.fromEntries(withoutMenuDiscounts.map(({ offer_id }) => [offer_id, true as const])),
    popUp: newOffers.length > 0 ? { amount: savedBy(newOffers), offerCode: codes.join(', ') } : undefined,
  };
};

interface CartDiscounts {
  cartOffers: OutletOffer[];
  isOfferClubbingAllowed: boolean;
  isIncudesPromoConsolidationOffer: boolean;
  isCashbackUsed: boolean;
  /** Whether the restaurant allows cashback together with any offer. */
  isCashbackCombinable: boolean;
}

/** Returns true if the cart's offers and cashback can be combined with another offer. */
export const canAddOffer = (cart: CartDiscounts) => {
  const hasOffers = cart.cartOffers.length > 0;
  const doOffersAllow = !hasOffers || cart.isOfferClubbingAllowed;
  const doesCashbackAllow =
    !cart.isCashbackUsed || cart.isCashbackCombinable || (hasOffers && cart.isIncudesPromoConsolidationOffer);
  return doOffersAllow && doesCashbackAllow;
};
