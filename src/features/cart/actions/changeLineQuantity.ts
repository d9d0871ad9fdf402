import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { cartKeyOf } from '../rules/formateNewItem';
import type { decrementCartScreenItem } from '../rules/stepCartItem';
import { editCart } from './editCart';

/** Identifies the cart line whose stepper was pressed. */
export interface QuantityEdit {
  /** The dish's id, not its key in the cart. */
  itemId: number;
  customizationIndex?: number;
  childId?: string;
  childCustomizationIndex?: number;
}

export const changeLineQuantity =
  (edit: QuantityEdit, step: typeof decrementCartScreenItem): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const line = { ...edit, itemId: cartKeyOf(edit.itemId) };
    const isMember = selectIsClubMember(getState());
    return dispatch(editCart((existingItems) => step({ ...line, existingItems, isMember })));
  };
