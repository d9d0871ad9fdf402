import { type ApiFailure, type ApiResult, appGetRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CartItems } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { knownDevice } from '@/features/account/actions/knownDevice';
import { fetchOfferListForSuggestion } from '@/features/offers/actions/fetchOfferListForSuggestion';
import { followOutlet } from '@/features/outlets/actions/followOutlet';
import { longestPatience, soon } from '@/shell/soon';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectHasModes, selectSelectedOrderingMode, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems, selectMayBePaid } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { cartRequestOf, categoryIdsOf, selectCartModeId } from '../rules/cartRequest';
import { type CartSend, hasMoved, hasSameUnits, inTurn, isFollowed, isOvertaken, startCartSend } from './cartSends';
import { checkIsInProcessCartIdProcessed } from './checkIsInProcessCartIdProcessed';
import { clearLocalCart } from './clearLocalCart';
import type { CartReply } from './dispatchActionsToUpdateLocalCart';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { onCartUpdateException } from './onCartUpdateException';
import { waitWhile } from './waitWhile';

/** What a press in the cart changes. The phone follows once the server has. */
export type CartEdit = (cartItems: CartItems) => CartItems;

interface Contents {
  edit?: CartEdit;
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

const isEmpty = (cartItems: CartItems) => Object.keys(cartItems).length === 0;

const contentsOf = (cartItems: CartItems, edit?: CartEdit) => (edit ? edit(cartItems) : cartItems);

/**
 * The server has taken an edit, but its lines are no news: the guest has gone on to other dishes or to another place
 * meanwhile. The edit then changes what they have now. Tells whether it did.
 */
const keepEdit =
  (send: CartSend, edit?: CartEdit): AppThunk<boolean> =>
  (dispatch, getState) => {
    const state = getState();
    const held = selectCartItems(state);
    const isNews = !isOvertaken(send) && !hasMoved(send, state) && hasSameUnits(send.units, held);
    const isSameCart = send.cartId === null || send.cartId === selectCartId(state);
    const edited = contentsOf(held, edit);
    if (edited === held || isNews || !isSameCart) return false;
    dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', edited));
    return true;
  };

/** Looks at the outlet of a cart on its way. Tells whether it has given up the ordering mode that the cart is priced for. */
const refreshOutlet =
  (send: CartSend, outletId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { data } = await appGetRequest<{ outlets?: Outlet }>(ApiEndpoints.fetch_outlet_detail(outletId));
    if (!data?.outlets || isOvertaken(send) || hasMoved(send, getState())) return false;
    dispatch(followOutlet(data.outlets));
    return hasMoved(send, getState());
  };

const exchange =
  (send: CartSend, outletId: number, { edit, cartId, orderingModeId }: Contents): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const items = contentsOf(selectCartItems(getState()), edit);
    const body = cartRequestOf(getState(), { items, orderingModeId, isUpdate: Boolean(cartId) });
    const outletSeen = dispatch(refreshOutlet(send, outletId));
    const suggested = dispatch(fetchSuggestions(outletId, items));
    const cartResponse = await ask(outletId, cartId, body);
    const [isModeGone] = await Promise.all([soon(outletSeen), soon(suggested)]);

    const isKept = cartResponse.success && dispatch(keepEdit(send, edit));
    if (isOvertaken(send)) dispatch(actionDispatcher('SERVER_CART_IS_BEHIND'));
    if (hasMoved(send, getState())) {
      if (!isFollowed(send)) dispatch(actionDispatcher('UPDATE_CART_COMPLETE', selectCartItems(getState())));
      // Where the guest has gone by themselves, the cart is priced anew already.
      return isModeGone ? dispatch(sendNow(isKept ? undefined : edit)) : undefined;
    }
    if (isModeGone === undefined) void outletSeen.then((isGone) => (isGone ? dispatch(sendCart()) : undefined));
    const outletSettings = selectSelectedOutlet(getState())?.settings;
    // A kept edit may have made the cart what it was when it left. The lines of the answer are no news all the same.
    const units = isKept ? {} : send.units;
    await dispatch(handleCartErrorAlert({ cartResponse, outletSettings, send: { ...send, units } }));
  };

/** Nobody has said anything: the cart stays as it is, and the next send begins anew. */
const silence: ApiFailure = { success: false, msg: '', isNetworkError: true };

const sendNow =
  (edit?: CartEdit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outlet = selectSelectedOutlet(getState());
    const isAnswered =
      !outlet || !selectMayBePaid(getState()) || (await dispatch(checkIsInProcessCartIdProcessed({ outlet })));

    const state = getState();
    const cartId = selectMayBePaid(state) ? null : selectCartId(state);
    if (!cartId && isEmpty(contentsOf(selectCartItems(state), edit))) return edit && dispatch(clearLocalCart());
    const orderingModeId = selectCartModeId(state);
    // Nothing can be ordered where the guest is now: the cart waits for another ordering mode.
    if (!outlet || !orderingModeId) return;
    const send = dispatch(startCartSend());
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
  (change?: CartEdit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const wasEmpty = isEmpty(selectCartItems(getState()));
    // An order may have taken the cart meanwhile: nothing shall bring it back.
    const edit = change && ((items: CartItems) => (isEmpty(items) && !wasEmpty ? items : change(items)));
    await dispatch(knownDevice());
    await soon(dispatch(waitWhile(isOutletComing)), longestPatience);
    await dispatch(inTurn('sends', () => dispatch(sendNow(edit))));
  };
