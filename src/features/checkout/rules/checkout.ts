import { DELIVERY_MODE, PICK_UP_MODE, SELF_SERVE } from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { OrderingModeKey, OrderingModeTab, Outlet } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import type { ServiceState } from '@/features/menu/rules/serviceState';
import { isTableService } from '@/features/outlets/rules/isTableService';
import type { CartState } from '@/store/slices/cartState';
import type { DeliveryAddress } from '@/store/slices/locationState';

type Cart = Pick<CartState, 'chargesAndAmount' | 'isRiderUnavailable' | 'isInvalidDeliveryAddress'>;

/** Everything that decides whether the cart can be ordered. */
export interface CheckoutSituation {
  cart: Cart;
  service: ServiceState;
  outlet: Outlet | null;
  modeKey: OrderingModeKey;
  mode: OrderingModeTab | undefined;
  table: ProvisionalTable | null;
  deliveryAddress: DeliveryAddress | null;
}

/** The outlet's minimum order in the chosen mode, exactly as the server sends it. */
export const minimumOrderOf = ({ outlet, mode }: Pick<CheckoutSituation, 'outlet' | 'mode'>) =>
  outlet?.minimum_ordering_value?.find(
    ({ restaurant_ordering_mode_id, outlet_id }) =>
      isSameId(restaurant_ordering_mode_id, mode?.orderingModeId) && isSameId(outlet_id, outlet.outlet_id),
  )?.minimum_ordering_value;

const isBelowMinimum = (situation: CheckoutSituation) => {
  const minimum = readNumber(minimumOrderOf(situation));
  return (situation.cart.chargesAndAmount.netTotal ?? Infinity) < minimum;
};

const isUndeliverable = ({ modeKey, cart }: CheckoutSituation) =>
  modeKey === DELIVERY_MODE && (cart.isRiderUnavailable || cart.isInvalidDeliveryAddress);

/** What the guest still has to choose before they can order. */
export const missingChoice = ({
  modeKey,
  mode,
  table,
  deliveryAddress,
}: Omit<CheckoutSituation, 'cart' | 'service'>) => {
  if (modeKey === DELIVERY_MODE) return deliveryAddress ? undefined : 'address';
  return isTableService(mode?.restaurantOrderingMode) && !table?.id ? 'table' : undefined;
};

/** Orders below the minimum for online payments are placed without an online payment. */
export const isPaidOnline = ({ netTotal, MinimumAmountToPayOnline: minimum }: Cart['chargesAndAmount']) =>
  netTotal === undefined || minimum === undefined || netTotal >= minimum;

/** Why the cart can't be ordered now. Ignores a missing address or table, which `missingChoice` checks. */
export const checkoutObstacle = (situation: CheckoutSituation) => {
  if (situation.service !== 'open') return situation.service;
  if (isBelowMinimum(situation)) return 'below minimum';
  return isUndeliverable(situation) ? 'undeliverable' : undefined;
};

/** Returns true if a press on the checkout button would start the order. Otherwise, the button is grey. */
export const canCheckOut = (situation: CheckoutSituation) => {
  if (checkoutObstacle(situation) || missingChoice(situation)) return false;
  const { modeKey, mode } = situation;
  const kind = mode?.restaurantOrderingMode;
  return modeKey === DELIVERY_MODE || modeKey === PICK_UP_MODE || kind === SELF_SERVE || isTableService(kind);
};

/** Whether to show or hide the notice about the minimum order. With `keep`, it stays as it is. */
export const minimumOrderNotice = (situation: CheckoutSituation): 'show' | 'hide' | 'keep' => {
  const { service, modeKey, cart } = situation;
  if (service !== 'open') return 'keep';
  // The guest first has to choose an address that the outlet delivers to.
  if (modeKey === DELIVERY_MODE && (missingChoice(situation) || isUndeliverable(situation))) return 'hide';
  if (isBelowMinimum(situation)) return 'show';
  // Guests whose total rises to exactly the minimum can order, but the notice stays until they add more.
  const isAboveMinimum = (cart.chargesAndAmount.netTotal ?? 0) > readNumber(minimumOrderOf(situation));
  return isAboveMinimum ? 'hide' : 'keep';
};
