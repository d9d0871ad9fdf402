import { omit } from 'es-toolkit/object/omit';
import { type ApiFailure, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { formateCartResponse } from '@/features/cart/actions/formateCartResponse';
import { setCartChargesAndAmount } from '@/features/cart/actions/setCartChargesAndAmount';
import { categoryIdsOf } from '@/features/cart/rules/cartRequest';
import { unitsOf } from '@/features/cart/rules/unitsOf';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchOfferListForSuggestion } from './fetchOfferListForSuggestion';
import { followOutlet, freeCart, offerBodyOf, type OfferReply, tellOfferError } from './offerRequest';
import { setOfferTypes } from './setOfferTypes';

const askForSuggestions =
  ({ cart }: OfferReply, outletId: number, items: CartItems): AppThunk =>
  (dispatch, getState) => {
    if (!getState().applicationState.isEnableOfferSuggestion) return;
    const question = {
      updatedcartItems: items,
      orderingModeId: cart?.ordering_mode?.id,
      outletId,
      userDeviceId: cart?.device_id ?? selectUserDeviceId(getState()),
      categoryIds: categoryIdsOf(items),
    };
    void dispatch(fetchOfferListForSuggestion(question));
  };

/** Remembers what the guest doesn't want, and forgets that it was announced: applied again it is news again. */
const noteRemoval =
  (offerId: ServerId): AppThunk =>
  (dispatch, getState) => {
    const { removedOfferIds, offerListShowedDiscountPopUp: announced } = getState().cartState;
    dispatch(actionDispatcher(ActionTypes.SET_REMOVED_OFFER_ID, [...removedOfferIds, offerId]));
    dispatch(actionDispatcher(ActionTypes.SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP, omit(announced, [String(offerId)])));
  };

/** Takes an applied offer off the cart. The one who asks covers the cart before; it is free again afterwards. */
export const removeCartOffer =
  (offerId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const selected = selectSelectedOutlet(state);
    const cartId = selectCartId(state);
    if (!selected?.outlet_id || !cartId) return void dispatch(freeCart());
    const items = selectCartItems(state);
    const fail = (failure?: ApiFailure) => {
      dispatch(tellOfferError(failure));
      dispatch(actionDispatcher(ActionTypes.REMOVE_OFFER_ERROR));
    };

    dispatch(actionDispatcher(ActionTypes.REMOVE_OFFER_START));
    try {
      const reply = await appPutRequest<OfferReply>(ApiEndpoints.remove_offer(selected.outlet_id, cartId), {
        offer_id: offerId,
        user_removed_offer_ids: state.cartState.removedOfferIds,
        ...offerBodyOf(state),
      });
      if (!reply.success) return fail(reply);
      const { cart, outlet } = reply.data;
      if (!cart) return fail();
      dispatch(followOutlet(outlet));
      await dispatch(formateCartResponse(cart, unitsOf(items)));
      // An order has taken the cart: its id would bring it back.
      if (Object.keys(selectCartItems(getState())).length === 0) return void dispatch(freeCart());
      dispatch(askForSuggestions(reply.data, selected.outlet_id, items));
      dispatch(actionDispatcher(ActionTypes.SET_CART_ID, cart.cart_id));
      dispatch(actionDispatcher(ActionTypes.SET_CART_UUID, cart.token));
      dispatch(actionDispatcher(ActionTypes.REMOVE_OFFER_COMPLETE, cart.offers));
      dispatch(noteRemoval(offerId));
      await dispatch(setCartChargesAndAmount({ cart, outletSettings: (outlet ?? selected).settings }));
      dispatch(setOfferTypes(reply.data));
      dispatch(freeCart());
    } catch {
      fail();
    }
  };
