import type { CartSnapshot } from '@/constants/records/cart';
import { selectCartItems } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';

/** The body of a cart request. Offers are only allowed in updates. */
export const cartRequestOf = (state: RootState, cart: CartSnapshot, isUpdate: boolean) => {
  const { cartOffers, removedOfferIds } = state.cartState;
  const position = state.locationState.userLatLong;
  return {
    device_id: selectUserDeviceId(state),
    outlet_id: cart.outletId,
    items: selectCartItems(state),
    use_reward_points: cart.usesCashback,
    ...(cart.table && {
      table_id: cart.table.id ?? (isUpdate ? null : undefined),
      session_id: cart.table.sessionId,
    }),
    pickup_time: '',
    customer_address_id: cart.addressId,
    ordering_mode_id: cart.modeId,
    special_instructions: cart.note,
    longitude: position?.longitude ?? null,
    latitude: position?.latitude ?? null,
    ...(isUpdate && {
      offer_ids: cartOffers.map(({ offer_id }) => offer_id),
      user_removed_offer_ids: removedOfferIds,
    }),
  };
};
