import type { CartErrors, ServerCart, WantedCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { checkIsShowOfferDiscountPopUp } from '@/features/offers/actions/checkIsShowOfferDiscountPopUp';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { hasUnitCount } from '../rules/serverUnits';
import { costTheSame, wantedCart } from '../selectors/wantedCart';
import { applyServerCart } from './applyServerCart';
import { clearLocalCart } from './clearLocalCart';
import { refreshMenu } from './refreshMenu';

export interface CartReply {
  cart?: ServerCart;
  cart_errors?: CartErrors;
}

/** Only a cart that the server calls empty is: whatever says nothing of the lines, or of their units, is no answer. */
export const tellsOfLines = ({ cart, cart_errors }: CartReply) =>
  cart?.cart_items ? cart.cart_items.every(hasUnitCount) : Boolean(cart_errors);

interface Answer {
  cartData: CartReply;
  outletSettings?: OutletSettings | null;
  /** The cart that the server was asked about; if not given, nothing can have changed since. */
  sent?: WantedCart;
}

const emptyCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(toggleAddressSelectionModal(false));
  await dispatch(clearLocalCart());
};

const namesDishes = ({ invalid_items_errors: dishes, invalid_addon_errors: addons }: CartErrors = {}) =>
  Boolean(dishes?.length || addons?.length);

/**
 * Takes over the cart that the server answered with: its lines, its id, its offers and its bill. Fails without lines. A
 * dish that it does not take is still on the menu here: the guest would order it again and again.
 */
export const dispatchActionsToUpdateLocalCart =
  ({ cartData, outletSettings, sent }: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!tellsOfLines(cartData)) throw new Error('The reply has no lines of the cart');
    const { cart, cart_errors } = cartData;
    if (namesDishes(cart_errors)) void dispatch(refreshMenu());
    const wanted = wantedCart(getState());
    const isCurrent = !sent || costTheSame(sent, wanted);
    if (!cart?.cart_items?.length && isCurrent) return dispatch(emptyCart());
    if (!cart || !(await dispatch(applyServerCart({ cart, outletSettings, sent: sent ?? wanted })))) return;
    void dispatch(checkIsShowOfferDiscountPopUp(cartData));
  };
