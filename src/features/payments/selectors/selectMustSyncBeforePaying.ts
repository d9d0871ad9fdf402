import { selectIsCartOutOfSync } from '@/features/cart/selectors/wantedCart';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import { flowOf } from '../rules/flows';
import { selectIsOutcomeUnknown } from './paymentInProgress';

/**
 * The server's copy of the cart is about to be paid for, but is not what the guest has: they may have added a dish on the
 * way. From the press on it stays as it is.
 */
export const selectMustSyncBeforePaying = (state: RootState) =>
  flowOf(state.paymentState) === 'cart' &&
  (selectHasCartItems(state) || selectCartId(state) !== null) &&
  selectIsCartOutOfSync(state) &&
  !selectIsOutcomeUnknown(state);
