import type { AddToCartItem } from '@/constants/records/cart';
import { logAddCartItemEvent } from '@/engage/actions/analyticsEvents';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { addUnits } from '../rules/cartUnits';
import { cartKeyOf, formateNewItem } from '../rules/formateNewItem';
import { editCart } from './editCart';

/** Adds one unit to the cart and sends the cart to the server. */
export const addUpSellingItemToCart =
  (item: AddToCartItem): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId } = applicationState;
    void logAddCartItemEvent({ item, cartState, currencyCode, eventLanguageId });
    const isMember = selectIsClubMember(getState());
    const unit = { [cartKeyOf(item.id)]: formateNewItem({ item, userHasMembership: isMember }) };
    await dispatch(editCart((cartItems) => addUnits(cartItems, unit, { isMember })));
  };
