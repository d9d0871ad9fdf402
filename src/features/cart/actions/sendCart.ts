import { type ApiFailure, type ApiResult, appGetRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { knownDevice } from '@/features/account/actions/knownDevice';
import { fetchOfferListForSuggestion } from '@/features/offers/actions/fetchOfferListForSuggestion';
import { followOutlet } from '@/features/outlets/actions/followOutlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectHasModes, selectSelectedOrderingMode, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems, selectMayBePaid } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { cartRequestOf, categoryIdsOf, selectCartModeId } from '../rules/cartRequest';
import { type Units, unitsOf } from '../rules/unitsOf';
import { type CartSend, hasMoved, hasSameUnits, inTurn, isFollowed, isOvertaken, startCartSend } from './cartSends';
import { checkIsInProcessCartIdProcessed } from './checkIsInProcessCartIdProcessed';
import { clearLocalCart } from './clearLocalCart';
import type { CartReply } from './dispatchActionsToUpdateLocalCart';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { onCartUpdateException } from './onCartUpdateException';
import { waitWhile } from './waitWhile';

/** An edited cart, and the one that it was made of. */
interface Edit {
  items: CartItems;
  madeOf: Units;
}

interface Contents {
  /** In place of the cart that is held. */
  edit?: Edit;
  /** The copy that the server changes; without one it makes a new one. */
  cartId: number | null;
  orderingModeId: number;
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

const ask = (outletId: number, cartId: number | null, body: object): Promise<ApiResult<CartReply>> =>
  cartId
    ? appPutRequest(ApiEndpoints.update_cart(outletId, cartId), body)
    : appPostRequest(ApiEndpoints.create_cart(outletId), body);

/** An edit of a cart that has changed since is void: an order may have taken what it would bring back. */
const contentsOf = (cartItems: CartItems, edit?: Edit) =>
  edit && hasSameUnits(edit.madeOf, cartItems) ? edit.items : cartItems;

const exchange =
  (send: CartSend, outletId: number, { edit, cartId, orderingModeId }: Contents): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const items = contentsOf(selectCartItems(getState()), edit);
    const body = cartRequestOf(getState(), { items, orderingModeId, isUpdate: Boolean(cartId) });
    const [outletReply, cartResponse] = await Promise.all([
      appGetRequest<{ outlets?: Outlet }>(ApiEndpoints.fetch_outlet_detail(outletId)),
      ask(outletId, cartId, body),
      dispatch(fetchSuggestions(outletId, items)),
    ]);

    if (isOvertaken(send)) dispatch(actionDispatcher('SERVER_CART_IS_BEHIND'));
    // The new place has the cart priced anew.
    const isLeft = hasMoved(send, getState());
    const outlet = outletReply.data?.outlets;
    if (outlet && !isLeft) dispatch(followOutlet(outlet));
    if (hasMoved(send, getState())) {
      if (!isFollowed(send)) dispatch(actionDispatcher('UPDATE_CART_COMPLETE', selectCartItems(getState())));
      // The outlet has given up the ordering mode that the answer is for.
      return isLeft ? undefined : dispatch(sendNow(edit));
    }
    await dispatch(handleCartErrorAlert({ cartResponse, outletSettings: outlet?.settings, send }));
  };

/** Nobody has said anything: the cart stays as it is, and the next send begins anew. */
const silence: ApiFailure = { success: false, msg: '', isNetworkError: true };

const sendNow =
  (edit?: Edit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outlet = selectSelectedOutlet(getState());
    const isAnswered =
      !outlet || !selectMayBePaid(getState()) || (await dispatch(checkIsInProcessCartIdProcessed({ outlet })));

    const state = getState();
    const send = dispatch(startCartSend());
    const cartId = selectMayBePaid(state) ? null : selectCartId(state);
    const isEmpty = Object.keys(contentsOf(selectCartItems(state), edit)).length === 0;
    if (!cartId && isEmpty) return edit && dispatch(clearLocalCart());
    const orderingModeId = selectCartModeId(state);
    // Nothing can be ordered where the guest is now: the cart waits for another ordering mode.
    if (!outlet || !orderingModeId) return;
    if (!isAnswered || !selectUserDeviceId(state))
      return dispatch(handleCartErrorAlert({ cartResponse: silence, send }));

    dispatch(actionDispatcher(cartId ? 'UPDATE_CART_START' : 'CREATE_CART_START'));
    try {
      await dispatch(exchange(send, outlet.outlet_id, { edit, cartId, orderingModeId }));
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: cartId ? 'updateCart' : 'createCart' }));
    }
  };

/**
 * Sends the whole cart to the server, the one that is held or an edited one, and takes over the answer: whoever changes
 * the server's copy passes here. A copy that may have been paid for stays as it is, and another one is made, unless it
 * has become an order.
 */
export const sendCart =
  (items?: CartItems): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const edit = items && { items, madeOf: unitsOf(selectCartItems(getState())) };
    await dispatch(knownDevice());
    await dispatch(waitWhile(isOutletComing));
    await dispatch(inTurn('sends', () => dispatch(sendNow(edit))));
  };
