import { selectIsCartOutOfSync } from '@/features/cart/selectors/cartSync';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import { flowOf } from '../rules/flows';
import { selectIsOutcomeUnknown } from './paymentInProgress';

/**
 * True if the cart has changed since the server last received it, because the guest would then pay for the old one.
 * False while the outcome of a payment is unknown, because the server's copy must not change in that time.
 */
export const selectMustSyncBeforePaying = (state: RootState) =>
  flowOf(state.paymentState) === 'cart' &&
  (selectHasCartItems(state) || selectCartId(state) !== null) &&
  selectIsCartOutOfSync(state) &&
  !selectIsOutcomeUnknown(state);
