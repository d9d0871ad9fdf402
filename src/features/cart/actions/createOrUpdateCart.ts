import { isSilence } from '@/api/answers';
import { appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import type { CartSnapshot } from '@/constants/records/cart';
import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { fetchOfferListForSuggestion } from '@/features/offers/actions/fetchOfferListForSuggestion';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { categoryIdsOf } from '../rules/categoryIdsOf';
import { cartRequestOf } from '../selectors/cartRequestOf';
import type { CartReply } from './dispatchActionsToUpdateLocalCart';

const fetchSuggestions =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!state.applicationState.isEnableOfferSuggestion) return;
    const items = selectCartItems(state);
    await dispatch(
      fetchOfferListForSuggestion({
        updatedcartItems: items,
        orderingModeId: selectModeToOrderIn(state)?.orderingModeId,
        outletId,
        userDeviceId: selectUserDeviceId(state),
        categoryIds: categoryIdsOf(items),
      }),
    );
  };

/** Ignores offers that apply automatically, because the server adds them to every cart. */
const selectHasChosenOffers = ({ cartState: { cartOffers, removedOfferIds } }: RootState) =>
  removedOfferIds.length > 0 || cartOffers.some(({ auto_apply }) => !auto_apply);

/**
 * Updates the server's copy of the cart, or creates a new one if `cartId` is `null`. The request for a new copy can't
 * contain offers, so the guest's choice of offers is sent right after it. The outlet, the suggested offers and the
 * membership are refreshed in the background.
 */
export const createOrUpdateCart =
  (cart: CartSnapshot, outletId: number, cartId: number | null): AppThunk<Promise<ApiResult<CartReply>>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher(cartId ? 'UPDATE_CART_START' : 'CREATE_CART_START'));
    const state = getState();
    const update = (id: number) =>
      appPutRequest<CartReply>(ApiEndpoints.update_cart(outletId, id), cartRequestOf(state, cart, true));
    const create = async () => {
      const created = await appPostRequest<CartReply>(
        ApiEndpoints.create_cart(outletId),
        cartRequestOf(state, cart, false),
      );
      const newId = created.data?.cart?.cart_id;
      return newId && selectHasChosenOffers(state) ? update(newId) : created;
    };
    void dispatch(refreshOutlet(outletId));
    void dispatch(fetchSuggestions(outletId));
    const reply = await (cartId ? update(cartId) : create());
    // Skip this without a connection, because a failed request hides the club's logo and banner in the menu.
    if (!isSilence(reply)) void dispatch(fetchMembershipData());
    return reply;
  };
