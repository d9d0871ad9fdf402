import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { type CartBill, chargesOf } from '../rules/chargesOf';

/** Takes over what the server charges for its copy of the cart. */
export const setCartChargesAndAmount =
  (bill: CartBill): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('SET_CART_CHARGES_AND_AMOUNT', chargesOf(bill)));
  };
