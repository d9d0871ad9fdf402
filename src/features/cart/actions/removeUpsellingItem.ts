import type { UnitToRemove } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { removeUnits } from './removeFromCart';

/** Takes all plain units of a dish out of the cart on the phone, or all those of one customisation. */
export const removeUpsellingItem =
  ({ itemToRemove, customizationIndex }: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCustomised = customizationIndex !== undefined && customizationIndex !== null && customizationIndex >= 0;
    dispatch(removeUnits({ itemToRemove, customizationIndex: isCustomised ? customizationIndex : null }, Infinity));
  };
