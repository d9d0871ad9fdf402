import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import type { AppThunk } from '@/store/thunk';

/**
 * Ends a change of outlet that the guest began in the cart. Nothing can be paid until the cart has been checked against
 * the new menu, and the server then hears of the lines that were dropped.
 */
export const settleCart =
  ({ cartSent, menuLoaded }: { cartSent: Promise<void>; menuLoaded: Promise<boolean> }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isChecked = await dispatch(whileCartIsBusy('VALIDATING_CART', () => menuLoaded));
    await cartSent;
    if (isChecked) await dispatch(sendLocalCartToServer());
  };
