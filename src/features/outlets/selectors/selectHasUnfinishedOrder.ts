import { FINE_DINE } from '@/constants/appConstants';
import { serverNow } from '@/platform/serverClock';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { selectHasCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';

/** How long it can take until an order is collected or delivered, in milliseconds. */
const maxOrderDuration = 2 * 60 * 60_000;

const hasOrderedLately = (state: RootState) =>
  state.ledgerState.payments.some(
    ({ flow, isHeld, pressedAt }) => flow === 'cart' && !isHeld && serverNow() - pressedAt < maxOrderDuration,
  );

/**
 * Returns true if the cart has dishes, or if a recent order may still be on its way. Ignores recent orders in fine
 * dining, because the server knows whether the table's bill is still open.
 */
export const selectHasUnfinishedOrder = (state: RootState) =>
  selectHasCartItems(state) ||
  (selectSelectedOrderingMode(state)?.restaurantOrderingMode !== FINE_DINE && hasOrderedLately(state));
