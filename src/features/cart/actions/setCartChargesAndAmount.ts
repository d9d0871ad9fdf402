import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { chargesOf, type ChargesSource } from '../rules/chargesOf';

export const setCartChargesAndAmount =
  (source: ChargesSource): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(actionDispatcher('SET_CART_CHARGES_AND_AMOUNT', chargesOf(source)));
  };
