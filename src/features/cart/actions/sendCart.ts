import { type ApiResult, appGetRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { fetchOfferListForSuggestion } from '@/features/offers/actions/fetchOfferListForSuggestion';
import { applyOutletSettings } from '@/features/outlets/actions/applyOutletSettings';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import {
  selectHasModes,
  selectSelectedModeKey,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { cartRequestOf, categoryIdsOf, selectCartModeId } from '../rules/cartRequest';
import { type CartSend, endCartSend, hasMoved, isFollowed, startCartSend } from './cartSends';
import { clearLocalCart } from './clearLocalCart';
import type { CartReply } from './dispatchActionsToUpdateLocalCart';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { onCartUpdateException } from './onCartUpdateException';
import { waitWhile } from './waitWhile';

interface Contents {
  /** An edited cart, in place of the one that is held. */
  items?: CartItems;
  /** The server's copy that is changed; without one it makes a new one. */
  cartId?: number | null;
}

/** A guest can open the cart of their last visit before the app knows its outlet. */
const isOutletComing = (state: RootState) => !selectHasModes(state) && state.applicationState.isLoadingNearestOutLet;

const fetchSuggestions =
  (outletId: number, items: CartItems): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!state.applicationState.isEnableOfferSuggestion) return false;
    return dispatch(
      fetchOfferListForSuggestion({
        updatedcartItems: items,
        orderingModeId: selectSelectedOrderingMode(state)?.orderingModeId,
        outletId,
        userDeviceId: selectUserDeviceId(state),
        categoryIds: categoryIdsOf(items),
      }),
    );
  };

/** Hours, charges and modes may have changed since the outlet was chosen. Its distance is only known with a position. */
const refreshOutlet =
  (outlet: Outlet): AppThunk =>
  (dispatch, getState) => {
    const distance = outlet.outlet_address?.distance ?? selectSelectedOutlet(getState())?.outlet_address?.distance;
    const fresh = { ...outlet, outlet_address: outlet.outlet_address && { ...outlet.outlet_address, distance } };
    dispatch(actionDispatcher(ActionTypes.SET_SELECTED_OUTLET, fresh));
    const isOtherMode = dispatch(applyOutletSettings({ outlet: fresh, doNotUpdateSelectedOrderingMode: true }));
    const newRestaurantOrderingMode = selectSelectedModeKey(getState());
    if (isOtherMode) void dispatch(updateDataOnTabChange({ newRestaurantOrderingMode }));
  };

const ask = (outletId: number, cartId: number | null | undefined, body: object): Promise<ApiResult<CartReply>> =>
  cartId
    ? appPutRequest(ApiEndpoints.update_cart(outletId, cartId), body)
    : appPostRequest(ApiEndpoints.create_cart(outletId), body);

const exchange =
  (send: CartSend, outletId: number, orderingModeId: number, { items, cartId }: Contents): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sent = items ?? selectCartItems(getState());
    const body = cartRequestOf(getState(), { items: sent, orderingModeId, isUpdate: Boolean(cartId) });
    const [outletReply, cartResponse] = await Promise.all([
      appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId)),
      ask(outletId, cartId, body),
      dispatch(fetchSuggestions(outletId, sent)),
    ]);

    if (hasMoved(send, getState())) {
      // The new place has the cart priced anew. Until then nothing is on its way any more.
      if (!isFollowed(send)) dispatch(actionDispatcher(ActionTypes.UPDATE_CART_COMPLETE, selectCartItems(getState())));
      dispatch(endCartSend(send));
      return;
    }
    const outlet = outletReply.data?.outlets;
    if (outlet) dispatch(refreshOutlet(outlet));
    await dispatch(handleCartErrorAlert({ cartResponse, outletSettings: outlet?.settings, send }));
  };

/**
 * Sends the whole cart to the server and takes over its answer. However it ends, what its sender keeps blocked is free
 * again afterwards, or once the guest has answered an alert.
 */
export const sendCart =
  (contents: Contents): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(waitWhile(isOutletComing));
    const send = dispatch(startCartSend());
    const outletId = selectSelectedOutlet(getState())?.outlet_id;
    if (!outletId || !selectHasModes(getState())) return void dispatch(endCartSend(send));
    const orderingModeId = selectCartModeId(getState());
    // Nothing can be ordered where the guest is now.
    if (!orderingModeId) return dispatch(clearLocalCart());

    dispatch(actionDispatcher(contents.cartId ? ActionTypes.UPDATE_CART_START : ActionTypes.CREATE_CART_START));
    try {
      await dispatch(exchange(send, outletId, orderingModeId, contents));
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: contents.cartId ? 'updateCart' : 'createCart' }));
    }
  };
