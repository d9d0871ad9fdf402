import { isSameId } from '@/constants/serverValues';
import { type ApiFailure, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ServerId } from '@/constants/records/values';
import { dispatchActionsToUpdateLocalCart } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { unitsOf } from '@/features/cart/rules/unitsOf';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { followOutlet, freeCart, offerBodyOf, type OfferReply, tellOfferError } from './offerRequest';

/** An offer that the guest had taken out and applies again is no longer unwanted. */
const keepRemoved =
  ({ cart }: OfferReply): AppThunk =>
  (dispatch, getState) => {
    const isApplied = (id: ServerId) => cart?.offers?.some(({ offer_id }) => isSameId(offer_id, id));
    const removed = getState().cartState.removedOfferIds.filter((id) => !isApplied(id));
    dispatch(actionDispatcher(ActionTypes.SET_REMOVED_OFFER_ID, removed));
  };

/** Applies a coupon code to the cart. False: the guest has been told why not. Without a cart there is nothing to do. */
export const applyOffer =
  (couponCode?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const outlet = selectSelectedOutlet(state);
    const cartId = selectCartId(state);
    if (!outlet?.outlet_id || !cartId) {
      dispatch(freeCart());
      return true;
    }
    const units = unitsOf(selectCartItems(state));
    const fail = (failure?: ApiFailure) => {
      dispatch(actionDispatcher(ActionTypes.APPLY_OFFER_ERROR));
      dispatch(tellOfferError(failure));
      return false;
    };

    dispatch(actionDispatcher(ActionTypes.APPLY_OFFER_START));
    try {
      const reply = await appPutRequest<OfferReply>(ApiEndpoints.apply_offer(outlet.outlet_id, cartId), {
        coupon_code: couponCode,
        ...offerBodyOf(state),
      });
      if (!reply.success) return fail(reply);
      if (!reply.data.cart) return fail();
      dispatch(followOutlet(reply.data.outlet));
      const outletSettings = (reply.data.outlet ?? outlet).settings;
      await dispatch(dispatchActionsToUpdateLocalCart({ cartData: reply.data, outletSettings, units }));
      dispatch(keepRemoved(reply.data));
      dispatch(freeCart());
      return true;
    } catch {
      return fail();
    }
  };
