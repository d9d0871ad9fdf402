import { isSilence } from '@/api/answers';
import { type ApiResult, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { WantedCart } from '@/constants/records/cart';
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

/** Offers that the guest has applied or taken out. Those that apply by themselves do so on each copy. */
const selectHasChosenOffers = ({ cartState: { cartOffers, removedOfferIds } }: RootState) =>
  removedOfferIds.length > 0 || cartOffers.some(({ auto_apply }) => !auto_apply);

/**
 * Tells the server of the cart, and asks what else belongs to it, for which nobody waits. `cartId` is the copy that the
 * server changes; without one it makes a new one. That begins without offers: the guest's own follow at once.
 */
export const createOrUpdateCart =
  (cart: WantedCart, outletId: number, cartId: number | null): AppThunk<Promise<ApiResult<CartReply>>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher(cartId ? 'UPDATE_CART_START' : 'CREATE_CART_START'));
    const state = getState();
    const update = (copy: number) =>
      appPutRequest<CartReply>(ApiEndpoints.update_cart(outletId, copy), cartRequestOf(state, cart, true));
    const create = async () => {
      const made = await appPostRequest<CartReply>(
        ApiEndpoints.create_cart(outletId),
        cartRequestOf(state, cart, false),
      );
      const copy = made.data?.cart?.cart_id;
      return copy && selectHasChosenOffers(state) ? update(copy) : made;
    };
    void dispatch(refreshOutlet(outletId));
    void dispatch(fetchSuggestions(outletId));
    const reply = await (cartId ? update(cartId) : create());
    // On a lost line the question would only take the club off the menu.
    if (!isSilence(reply)) void dispatch(fetchMembershipData());
    return reply;
  };
