import type { UnitToRemove } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { removeUnitsFromCart } from './removeFromCart';

/** Removes all plain units of a dish, or all units with the given customisation. Free units stay. */
export const removeUpsellingItem =
  ({ itemToRemove, customizationIndex }: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // An index of -1 means the plain units, and so does a missing index.
    const index = customizationIndex === -1 ? undefined : customizationIndex;
    dispatch(removeUnitsFromCart({ itemToRemove, customizationIndex: index }, Infinity));
  };
