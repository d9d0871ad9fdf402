import { omit } from 'es-toolkit/object/omit';
import type { AddToCartItem } from '@/constants/records/cart';
import { logAddCartItemEvent } from '@/engage/actions/analyticsEvents';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { addUnits } from '../rules/cartUnits';
import { cartKeyOf, formateNewItem } from '../rules/formateNewItem';

/** Analytics events need the price of one unit with its add-ons. */
export const withUnitPrice = <Item extends Pick<AddToCartItem, 'price' | 'amount'> & { customizations?: unknown }>(
  item: Item,
) => ({ ...item, price: item.customizations ? (item.amount ?? item.price) : item.price });

/** The cart already contains the offer's free units, so only add the paid one. */
const withoutFreeUnits = (item: AddToCartItem): AddToCartItem => ({
  ...omit(item, ['promotional_quantity']),
  customizations: item.customizations && omit(item.customizations, ['promotional_quantity']),
});

/** Adds one unit to the cart on the phone. The server gets the cart when the cart screen opens. */
export const addToCart =
  (item: AddToCartItem): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId, languageId } = applicationState;
    void logAddCartItemEvent({ item: withUnitPrice(item), cartState, currencyCode, eventLanguageId });

    const { cartItems } = cartState;
    const key = cartKeyOf(item.id);
    const isMember = selectIsClubMember(getState());
    const titled = { ...item, title: item.title ?? item.translation?.[languageId]?.title };
    const unit = formateNewItem({
      item: cartItems[key] ? withoutFreeUnits(titled) : titled,
      userHasMembership: isMember,
    });
    const changed = addUnits(cartItems, { [key]: unit }, { isMember, insertAt: item.removedIndex });
    dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', changed));
  };
