import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import type { AppThunk } from '@/store/thunk';

/**
 * Called when the guest changes outlets from the cart. Waits until the cart has been checked against the new menu, and
 * then sends it to the server, which updates its prices. The guest can't pay until that is done.
 */
export const finishCartOutletChange =
  (...changes: Promise<unknown>[]): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      whileCartIsBusy('VALIDATING_CART', async () => {
        await Promise.all(changes);
        await dispatch(sendLocalCartToServer());
      }),
    );
