import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ServerCart } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { dispatchActionsToUpdateLocalCart } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { offerRequestFields } from '../selectors/offerRequestFields';
import { changeCartOffers } from './changeCartOffers';

/** An offer that the guest applies again no longer counts as removed. */
const unmarkReappliedOffers =
  ({ offers }: ServerCart): AppThunk =>
  (dispatch, getState) => {
    const isApplied = (id: ServerId) => offers?.some(({ offer_id }) => isSameId(offer_id, id));
    const removed = getState().cartState.removedOfferIds.filter((id) => !isApplied(id));
    dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', removed));
  };

/**
 * Applies a coupon code to the cart. If that fails, shows an alert and resolves to false. Resolves to true if there is
 * no cart to apply it to.
 */
export const applyOffer =
  (couponCode?: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      changeCartOffers({
        started: actionDispatcher('APPLY_OFFER_START'),
        request: (outletId, cartId) =>
          appPutRequest(ApiEndpoints.apply_offer(outletId, cartId), {
            coupon_code: couponCode,
            ...offerRequestFields(getState()),
          }),
        apply: ({ cart, ...answer }) => {
          dispatch(unmarkReappliedOffers(cart));
          return dispatchActionsToUpdateLocalCart({ cartData: { cart }, ...answer });
        },
        failed: actionDispatcher('APPLY_OFFER_ERROR'),
      }),
    );
