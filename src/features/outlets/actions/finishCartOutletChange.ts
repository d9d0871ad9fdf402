import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import type { AppThunk } from '@/store/thunk';

/**
 * Ends a change of outlet that the guest began in the cart: once it has been checked against the new menu, the server
 * prices what is left of it. Nothing can be paid until then.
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
