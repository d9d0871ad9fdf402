import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { describeOffers } from '../rules/cartOffers';

/** Stores which kinds of offers the cart has, and how much they save. */
export const setOfferTypes =
  ({ cart }: { cart?: ServerCart | null }): AppThunk =>
  (dispatch) => {
    const { hasPromoConsolidation, isClubbingAllowed, discounts, gifts } = describeOffers(cart?.offers ?? []);
    dispatch(actionDispatcher('SET_IS_OFFER_SUPPORT_PROMO_CONSOLIDATION', hasPromoConsolidation));
    dispatch(actionDispatcher('SET_IS_OFFER_CLUBBING_ALLOWED', isClubbingAllowed));
    dispatch(
      actionDispatcher('SET_IS_INCLUDES_FLAT_DISCOUNT_OFFER', {
        isIncludesFlatDiscountOffer: discounts.isIncluded,
        flatDiscountAmount: discounts.amount,
      }),
    );
    dispatch(
      actionDispatcher('SET_IS_INCLUDES_OTHER_ITEM_FREE_OFFER_OR_MENU_DISCOUNT_OFFER', {
        isIncludesGetOtherItemFreeOffer: gifts.isIncluded,
        menuDiscountOrFreeItemDiscountAmount: gifts.amount,
      }),
    );
  };
