import { FINE_DINE } from '@/constants/appConstants';
import { serverNow } from '@/platform/serverClock';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { selectHasCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';

/** By then an order has been collected or delivered, in milliseconds. */
const longestOrder = 2 * 60 * 60_000;

const hasOrderedLately = (state: RootState) =>
  state.ledgerState.payments.some(
    ({ flow, isHeld, pressedAt }) => flow === 'cart' && !isHeld && serverNow() - pressedAt < longestOrder,
  );

/**
 * Whether the guest has left something unfinished in their ordering mode, as the phone remembers it: dishes in the cart,
 * or an order that may still be on its way. Of a table whose bill is open the server tells.
 */
export const selectHasUnfinishedOrder = (state: RootState) =>
  selectHasCartItems(state) ||
  (selectSelectedOrderingMode(state)?.restaurantOrderingMode !== FINE_DINE && hasOrderedLately(state));
