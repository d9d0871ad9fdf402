import { omit } from 'es-toolkit/object/omit';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems, ServerCart } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { applyServerCart, type CartAnswer } from '@/features/cart/actions/applyServerCart';
import { categoryIdsOf } from '@/features/cart/rules/categoryIdsOf';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { offerRequestFields } from '../selectors/offerRequestFields';
import { changeCartOffers } from './changeCartOffers';
import { fetchOfferListForSuggestion } from './fetchOfferListForSuggestion';

const refreshSuggestions =
  ({ ordering_mode, device_id }: ServerCart, outletId: number | undefined, items: CartItems): AppThunk =>
  (dispatch, getState) => {
    if (!outletId || !getState().applicationState.isEnableOfferSuggestion) return;
    const query = {
      updatedcartItems: items,
      orderingModeId: ordering_mode?.id,
      outletId,
      userDeviceId: device_id ?? selectUserDeviceId(getState()),
      categoryIds: categoryIdsOf(items),
    };
    void dispatch(fetchOfferListForSuggestion(query));
  };

/**
 * Stores the offer as removed. Also forgets that it was announced, so that the pop-up appears again if the guest
 * reapplies it.
 */
const noteRemoval =
  (offerId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const { removedOfferIds, offerListShowedDiscountPopUp: announced } = getState().cartState;
    dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', [...removedOfferIds, offerId]));
    dispatch(actionDispatcher('SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP', omit(announced, [String(offerId)])));
  };

/** Applies the server's cart, and updates everything else that depends on the removed offer. */
const applyRemoval =
  (offerId: ServerId, answer: CartAnswer): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { cart, sent } = answer;
    dispatch(refreshSuggestions(cart, sent.outletId, selectCartItems(getState())));
    dispatch(noteRemoval(offerId));
    dispatch(actionDispatcher('REMOVE_OFFER_COMPLETE', cart.offers));
    return dispatch(applyServerCart(answer));
  };

export const removeCartOffer =
  (offerId: ServerId): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      changeCartOffers({
        started: actionDispatcher('REMOVE_OFFER_START'),
        request: (outletId, cartId) =>
          appPutRequest(ApiEndpoints.remove_offer(outletId, cartId), {
            offer_id: offerId,
            user_removed_offer_ids: getState().cartState.removedOfferIds,
            ...offerRequestFields(getState()),
          }),
        apply: (answer) => applyRemoval(offerId, answer),
        failed: actionDispatcher('REMOVE_OFFER_ERROR'),
      }),
    );
