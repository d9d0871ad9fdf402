import type { UnitToRemove } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { removeUnitsFromCart } from './removeFromCart';

/** Removes a dish's plain units, or the units with one customisation. Free units stay. */
export const removeUpsellingItem =
  ({ itemToRemove, customizationIndex }: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // An index of -1 stands for the plain units, like no index at all.
    const index = customizationIndex === -1 ? undefined : customizationIndex;
    dispatch(removeUnitsFromCart({ itemToRemove, customizationIndex: index }, Infinity));
  };
