import type { UnitToRemove } from '@/constants/records/cart';
import type { AppThunk } from '@/store/thunk';
import { removeUnitsFromCart } from './removeFromCart';

/** Removes a dish's plain units, or the units with one customisation. Free units stay. */
export const removeUpsellingItem =
  ({ itemToRemove, customizationIndex }: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCustomised = customizationIndex !== undefined && customizationIndex !== null && customizationIndex >= 0;
    dispatch(
      removeUnitsFromCart({ itemToRemove, customizationIndex: isCustomised ? customizationIndex : null }, Infinity),
    );
  };
