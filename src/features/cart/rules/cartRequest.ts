import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { CartItems } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import {
  selectOrderingModeTabs,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';

/** The mode that the cart is priced for. The tab that only pays bills has none: the first other one stands in. */
export const selectCartModeId = (state: RootState) => {
  const tab = selectSelectedOrderingMode(state);
  const tabs = Object.values(selectOrderingModeTabs(state));
  return (tab?.isStatic ? tabs.find(({ isStatic }) => !isStatic) : tab)?.orderingModeId;
};

const tableOf = (state: RootState, isUpdate: boolean) => {
  const kind = selectSelectedOrderingMode(state)?.restaurantOrderingMode;
  if (kind !== FINE_DINE && kind !== QSR) return {};
  const table = selectTableDetail(state);
  return {
    table_id: table?.id ? String(table.id) : isUpdate ? null : undefined,
    session_id: table?.current_session?.id ?? null,
  };
};

interface Contents {
  items: CartItems;
  orderingModeId: number;
  isUpdate: boolean;
}

/** The whole cart as the server takes it. Only a cart that it knows can have offers. */
export const cartRequestOf = (state: RootState, { items, orderingModeId, isUpdate }: Contents) => {
  const { cartOffers, isInvalidDeliveryAddress, removedOfferIds, specialInstructions, useRewardsPointsForCart } =
    state.cartState;
  const position = state.locationState.userLatLong;
  return {
    device_id: selectUserDeviceId(state),
    outlet_id: selectSelectedOutlet(state)?.outlet_id,
    items,
    use_reward_points: useRewardsPointsForCart,
    ...tableOf(state, isUpdate),
    pickup_time: '',
    customer_address_id: isInvalidDeliveryAddress ? null : selectDeliveryAddress(state)?.customer_address_id,
    ordering_mode_id: orderingModeId,
    special_instructions: specialInstructions,
    longitude: position?.longitude ?? null,
    latitude: position?.latitude ?? null,
    ...(isUpdate && {
      offer_ids: cartOffers.map(({ offer_id }) => offer_id),
      user_removed_offer_ids: removedOfferIds,
    }),
  };
};

/** For the offers that the server suggests. */
export const categoryIdsOf = (items: CartItems): ServerId[] =>
  Object.values(items).flatMap(({ itemCategory }) => itemCategory?.category_id ?? itemCategory?.parent_id ?? []);
