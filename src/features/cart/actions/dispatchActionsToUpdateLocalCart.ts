import type { CartErrors, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { checkIsShowOfferDiscountPopUp } from '@/features/offers/actions/checkIsShowOfferDiscountPopUp';
import { setOfferTypes } from '@/features/offers/actions/setOfferTypes';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { hasUnitCount } from '../rules/serverUnits';
import type { Units } from '../rules/unitsOf';
import { hasSameUnits } from './cartSends';
import { clearLocalCart } from './clearLocalCart';
import { formateCartResponse } from './formateCartResponse';
import { setCartChargesAndAmount } from './setCartChargesAndAmount';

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
  /** What was in the cart when the server was asked; if not given, nothing can have changed since. */
  units?: Units;
}

const emptyCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(toggleAddressSelectionModal(false));
  await dispatch(clearLocalCart());
};

/** Takes over the cart that the server answered with: its lines, its id, its offers and its bill. Fails without lines. */
export const dispatchActionsToUpdateLocalCart =
  ({ cartData, outletSettings, units }: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!tellsOfLines(cartData)) throw new Error('The reply has no lines of the cart');
    const { cart } = cartData;
    const isUnchanged = !units || hasSameUnits(units, selectCartItems(getState()));
    if (!cart?.cart_items?.length && isUnchanged) return dispatch(emptyCart());

    if (cart) await dispatch(formateCartResponse(cart, units));
    // An order has taken the cart: its id would bring it back.
    if (!cart || Object.keys(selectCartItems(getState())).length === 0) return;
    dispatch(actionDispatcher('SET_CART_ID', cart.cart_id));
    dispatch(actionDispatcher('SET_CART_UUID', cart.token));
    dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', cart.offers));
    await dispatch(setCartChargesAndAmount({ cart, outletSettings }));
    void dispatch(checkIsShowOfferDiscountPopUp(cartData));
    void dispatch(setOfferTypes(cartData));
  };
