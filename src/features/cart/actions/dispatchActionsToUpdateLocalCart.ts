import type { CartErrors, CartSnapshot, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { checkIsShowOfferDiscountPopUp } from '@/features/offers/actions/checkIsShowOfferDiscountPopUp';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { hasUnitCount } from '../rules/serverLines';
import { cartSnapshotOf, isSameCartExceptNote } from '../selectors/cartSync';
import { applyServerCart } from './applyServerCart';
import { clearLocalCart } from './clearLocalCart';
import { reloadOutdatedMenu } from './reloadOutdatedMenu';

export interface CartReply {
  cart?: ServerCart;
  cart_errors?: CartErrors;
}

/** Without this check, a reply without lines or quantities would empty the cart on the phone. */
export const isValidCartReply = ({ cart, cart_errors }: CartReply) =>
  cart?.cart_items ? cart.cart_items.every(hasUnitCount) : Boolean(cart_errors);

interface Answer {
  cartData: CartReply;
  outletSettings?: OutletSettings | null;
  /** The cart that was sent. Defaults to the cart as it is now. */
  sent?: CartSnapshot;
}

const emptyCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(toggleAddressSelectionModal(false));
  await dispatch(clearLocalCart());
};

const hasRejectedDishes = ({ invalid_items_errors: dishes, invalid_addon_errors: addons }: CartErrors = {}) =>
  Boolean(dishes?.length || addons?.length);

/**
 * Applies the cart from the server's reply, and throws if the reply isn't valid. If the server has rejected dishes or
 * add-ons, also reloads the menu, so that the guest doesn't order them again.
 */
export const dispatchActionsToUpdateLocalCart =
  ({ cartData, outletSettings, sent }: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isValidCartReply(cartData)) throw new Error('The response has no cart items');
    const { cart, cart_errors } = cartData;
    if (hasRejectedDishes(cart_errors)) void dispatch(reloadOutdatedMenu());
    const current = cartSnapshotOf(getState());
    const sentCart = sent ?? current;
    // If the server has removed everything, empty the cart, unless the guest has changed it since.
    if (!cart?.cart_items?.length && isSameCartExceptNote(sentCart, current)) return dispatch(emptyCart());
    const isApplied = cart && (await dispatch(applyServerCart({ cart, outletSettings, sent: sentCart })));
    if (isApplied) void dispatch(checkIsShowOfferDiscountPopUp(cartData));
  };
