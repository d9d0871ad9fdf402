import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ServerCart } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { dispatchActionsToUpdateLocalCart } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { offerBodyOf } from '../selectors/offerBodyOf';
import { changeOffers } from './offerRequest';

/** An offer that the guest had taken out and applies again is no longer unwanted. */
const keepRemoved =
  ({ offers }: ServerCart): AppThunk =>
  (dispatch, getState) => {
    const isApplied = (id: ServerId) => offers?.some(({ offer_id }) => isSameId(offer_id, id));
    const removed = getState().cartState.removedOfferIds.filter((id) => !isApplied(id));
    dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', removed));
  };

/** Applies a coupon code to the cart. False: the guest has been told why not. Without a cart there is nothing to do. */
export const applyOffer =
  (couponCode?: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      changeOffers({
        started: actionDispatcher('APPLY_OFFER_START'),
        failed: actionDispatcher('APPLY_OFFER_ERROR'),
        ask: (outletId, cartId) =>
          appPutRequest(ApiEndpoints.apply_offer(outletId, cartId), {
            coupon_code: couponCode,
            ...offerBodyOf(getState()),
          }),
        takeOver: ({ cart, ...answer }) => {
          dispatch(keepRemoved(cart));
          return dispatchActionsToUpdateLocalCart({ cartData: { cart }, ...answer });
        },
      }),
    );
