import type { ServerCart, WantedCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { setOfferTypes } from '@/features/offers/actions/setOfferTypes';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCashBackApplied } from '@/store/setters/cart';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { costTheSame, wantedCart } from '../selectors/wantedCart';
import { formateCartResponse } from './formateCartResponse';
import { setCartChargesAndAmount } from './setCartChargesAndAmount';

export interface CartAnswer {
  cart: ServerCart;
  outletSettings?: OutletSettings | null;
  /** The cart that the server was asked about. */
  sent: WantedCart;
}

/**
 * Takes over the server's copy of the cart: its id and offers while the phone still has that copy, lines and bill only
 * while the cart is what it was when the server was asked. Tells whether these were taken over, too.
 */
export const applyServerCart =
  ({ cart, outletSettings, sent }: CartAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // The id of a cart that has been ordered or given up would bring it back.
    if (selectCartId(getState()) !== sent.cartId || !selectHasCartItems(getState())) return false;
    dispatch(actionDispatcher('SET_CART_ID', cart.cart_id));
    dispatch(actionDispatcher('SET_CART_UUID', cart.token));
    dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', cart.offers));
    dispatch(setOfferTypes({ cart }));

    const { knownCart } = getState().cartState;
    const isNews = () =>
      getState().cartState.knownCart === knownCart &&
      costTheSame({ ...sent, cartId: cart.cart_id }, wantedCart(getState()));
    if (!(await dispatch(formateCartResponse(cart, isNews)))) return false;
    void dispatch(setCartChargesAndAmount({ cart, outletSettings }));
    dispatch(setIsCashBackApplied(sent.usesCashback));
    dispatch(actionDispatcher('SET_KNOWN_CART', { ...wantedCart(getState()), note: sent.note }));
    return true;
  };
