import { omit } from 'es-toolkit/object/omit';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems, ServerCart } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { applyServerCart } from '@/features/cart/actions/applyServerCart';
import { categoryIdsOf } from '@/features/cart/rules/categoryIdsOf';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { offerBodyOf } from '../selectors/offerBodyOf';
import { fetchOfferListForSuggestion } from './fetchOfferListForSuggestion';
import { changeOffers } from './offerRequest';

const askForSuggestions =
  ({ ordering_mode, device_id }: ServerCart, outletId: number | undefined, items: CartItems): AppThunk =>
  (dispatch, getState) => {
    if (!outletId || !getState().applicationState.isEnableOfferSuggestion) return;
    const question = {
      updatedcartItems: items,
      orderingModeId: ordering_mode?.id,
      outletId,
      userDeviceId: device_id ?? selectUserDeviceId(getState()),
      categoryIds: categoryIdsOf(items),
    };
    void dispatch(fetchOfferListForSuggestion(question));
  };

/** Remembers what the guest doesn't want, and forgets that it was announced: applied again it is news again. */
const noteRemoval =
  (offerId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const { removedOfferIds, offerListShowedDiscountPopUp: announced } = getState().cartState;
    dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', [...removedOfferIds, offerId]));
    dispatch(actionDispatcher('SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP', omit(announced, [String(offerId)])));
  };

/** Takes an applied offer off the cart. */
export const removeCartOffer =
  (offerId: ServerId): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      changeOffers({
        started: actionDispatcher('REMOVE_OFFER_START'),
        failed: actionDispatcher('REMOVE_OFFER_ERROR'),
        ask: (outletId, cartId) =>
          appPutRequest(ApiEndpoints.remove_offer(outletId, cartId), {
            offer_id: offerId,
            user_removed_offer_ids: getState().cartState.removedOfferIds,
            ...offerBodyOf(getState()),
          }),
        takeOver: (answer) => {
          const { cart, sent } = answer;
          dispatch(askForSuggestions(cart, sent.outletId, selectCartItems(getState())));
          dispatch(noteRemoval(offerId));
          dispatch(actionDispatcher('REMOVE_OFFER_COMPLETE', cart.offers));
          return applyServerCart(answer);
        },
      }),
    );
