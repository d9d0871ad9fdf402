import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDiscountAppliedPopUp } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { newsOf } from '../rules/cartOffers';

/** Tells the guest of each discount once. */
export const checkIsShowOfferDiscountPopUp =
  ({ cart }: { cart?: ServerCart | null }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const offers = cart?.offers ?? [];
    const { announced, popUp } = newsOf(offers, getState().cartState.offerListShowedDiscountPopUp);
    dispatch(actionDispatcher('SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP', offers.length > 0 ? announced : {}));
    if (popUp) dispatch(toggleDiscountAppliedPopUp({ isVisible: true, appliedDiscountInfo: popUp }));
  };
