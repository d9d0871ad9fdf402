import { selectIsCartOutOfSync } from '@/features/cart/selectors/cartSync';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import { flowOf } from '../rules/flows';
import { selectIsOutcomeUnknown } from './paymentInProgress';

/**
 * True if the cart has changed since the server last received it, because the guest would then pay for the old one.
 * False while the outcome of a payment is unknown, because the server's copy must not change in that time.
 */
export const selectMustSyncBeforePaying = (state: RootState) => {
  // The server may still have a copy of a cart that is empty on the phone.
  const hasCart = selectHasCartItems(state) || selectCartId(state) !== null;
  const isForCart = flowOf(state.paymentState) === 'cart';
  return isForCart && hasCart && selectIsCartOutOfSync(state) && !selectIsOutcomeUnknown(state);
};
