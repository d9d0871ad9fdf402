import type { ItemToRemove } from '@/constants/records/cart';
import { logRemoveCartItemEvent } from '@/engage/actions/analyticsEvents';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { removeUnits } from '../rules/cartUnits';
import { cartKeyOf } from '../rules/formateNewItem';
import { editCart } from './editCart';

/** Removes one plain unit from the cart and sends the cart to the server. */
export const removeUpSellingItemFromCart =
  ({ itemToRemove }: { itemToRemove: ItemToRemove }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId } = applicationState;
    void logRemoveCartItemEvent({ item: itemToRemove, cartState, currencyCode, eventLanguageId });
    const line = { itemId: cartKeyOf(itemToRemove.id) };
    const isMember = selectIsClubMember(getState());
    await dispatch(editCart((cartItems) => removeUnits(cartItems, line, 1, isMember)));
  };
