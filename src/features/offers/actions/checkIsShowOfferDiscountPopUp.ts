import type { ServerCart } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDiscountAppliedPopUp } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { discountAnnouncement } from '../rules/cartOffers';

/** Shows a pop-up for new discounts, once for each offer. */
export const checkIsShowOfferDiscountPopUp =
  ({ cart }: { cart?: ServerCart | null }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { offerListShowedDiscountPopUp } = getState().cartState;
    const { announced, popUp } = discountAnnouncement(cart?.offers ?? [], offerListShowedDiscountPopUp);
    dispatch(actionDispatcher('SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP', announced));
    if (popUp) dispatch(toggleDiscountAppliedPopUp({ isVisible: true, appliedDiscountInfo: popUp }));
  };
