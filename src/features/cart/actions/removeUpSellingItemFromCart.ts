import { logRemoveCartItemEvent } from '@/engage/analyticsEvents';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { takeUnits } from '../rules/editCart';
import { cartKeyOf } from '../rules/formateNewItem';
import type { ItemToRemove } from './removeFromCart';
import { updateCart } from './updateCart';

/** Takes one plain unit out of the server's copy of the cart. The phone follows with the answer. */
export const removeUpSellingItemFromCart =
  ({ itemToRemove }: { itemToRemove: ItemToRemove }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId } = applicationState;
    void logRemoveCartItemEvent({ item: itemToRemove, cartState, currencyCode, eventLanguageId });
    const part = { itemId: cartKeyOf(itemToRemove.id) };
    const isMember = selectIsClubMember(getState());
    await dispatch(updateCart((cartItems) => takeUnits(cartItems, part, 1, isMember)));
  };
