import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { cartKeyOf } from '../rules/formateNewItem';
import type { decrementCartScreenItem } from '../rules/stepCartItem';
import { updateCart } from './updateCart';

/** A press on the stepper of a line in the cart. */
export interface QuantityEdit {
  itemId: number;
  customizationIndex?: number;
  childId?: string;
  childCustomizationIndex?: number;
}

/** The changed cart goes to the server alone: the line on the phone follows with the answer. */
export const stepLine =
  ({ itemId, ...part }: QuantityEdit, step: typeof decrementCartScreenItem): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const isMember = selectIsClubMember(getState());
    return dispatch(
      updateCart((existingItems) => step({ ...part, itemId: cartKeyOf(itemId), existingItems, isMember })),
    );
  };
