import { type ApiResult, appGetRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { orderedRuns } from '@/api/orderedRuns';
import type { WantedCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { fetchOfferListForSuggestion } from '@/features/offers/actions/fetchOfferListForSuggestion';
import { followOutlet } from '@/features/outlets/actions/followOutlet';
import { soon } from '@/shell/soon';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { categoryIdsOf } from '../rules/categoryIdsOf';
import { cartRequestOf } from '../selectors/cartRequestOf';
import type { CartReply } from './dispatchActionsToUpdateLocalCart';

const startLook = orderedRuns();

/** Hours, charges and ordering modes may have changed since the outlet was chosen. */
const refreshOutlet =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { claim } = startLook();
    const { data } = await appGetRequest<{ outlets?: Outlet }>(ApiEndpoints.fetch_outlet_detail(outletId));
    if (data?.outlets && selectOutletId(getState()) === outletId && claim()) dispatch(followOutlet(data.outlets));
  };

const fetchSuggestions =
  (outletId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!state.applicationState.isEnableOfferSuggestion) return false;
    const items = selectCartItems(state);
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

/**
 * Tells the server of the cart, and asks what else belongs to it. `cartId` is the copy that the server changes; without
 * one it makes a new one.
 */
export const exchangeCart =
  (cart: WantedCart, outletId: number, cartId: number | null): AppThunk<Promise<ApiResult<CartReply>>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher(cartId ? 'UPDATE_CART_START' : 'CREATE_CART_START'));
    const body = cartRequestOf(getState(), cart, Boolean(cartId));
    const outletSeen = dispatch(refreshOutlet(outletId));
    const suggested = dispatch(fetchSuggestions(outletId));
    const reply = await (cartId
      ? appPutRequest<CartReply>(ApiEndpoints.update_cart(outletId, cartId), body)
      : appPostRequest<CartReply>(ApiEndpoints.create_cart(outletId), body));
    await Promise.all([soon(outletSeen), soon(suggested)]);
    return reply;
  };
