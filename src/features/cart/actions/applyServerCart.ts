import type { CartSnapshot, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { setOfferTypes } from '@/features/offers/actions/setOfferTypes';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCashBackApplied } from '@/store/setters/cart';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { cartSnapshotOf, isSameCartExceptNote } from '../selectors/cartSync';
import { formateCartResponse } from './formateCartResponse';
import { setCartChargesAndAmount } from './setCartChargesAndAmount';

export interface CartAnswer {
  cart: ServerCart;
  outletSettings?: OutletSettings | null;
  /** The phone's cart at the time of the request. Shows whether the guest has changed the cart since. */
  sent: CartSnapshot;
}

/**
 * Applies the server's copy of the cart. Its lines and charges are skipped if the guest has changed the cart since it
 * was sent. Resolves to true if everything was applied.
 */
export const applyServerCart =
  ({ cart, outletSettings, sent }: CartAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // If the cart has been ordered or cleared since, storing its id would bring it back.
    if (selectCartId(getState()) !== sent.cartId || !selectHasCartItems(getState())) return false;
    // Store these even if the guest has changed the cart since, because the next request needs the id.
    dispatch(actionDispatcher('SET_CART_ID', cart.cart_id));
    dispatch(actionDispatcher('SET_CART_UUID', cart.token));
    dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', cart.offers));
    dispatch(setOfferTypes({ cart }));

    // The phone has just stored the new id, so its cart only differs from this one if the guest has changed it.
    const sentWithNewId = { ...sent, cartId: cart.cart_id };
    const pricedCartBefore = getState().cartState.pricedCart;
    const isCurrent = () => {
      // Each applied response replaces `pricedCart`.
      const isOvertaken = getState().cartState.pricedCart !== pricedCartBefore;
      return !isOvertaken && isSameCartExceptNote(sentWithNewId, cartSnapshotOf(getState()));
    };
    // False if the phone keeps its lines, because the response is no longer current or can't be read.
    const hasAppliedLines = await dispatch(formateCartResponse(cart, isCurrent));
    if (!hasAppliedLines) return false;

    void dispatch(setCartChargesAndAmount({ cart, outletSettings }));
    dispatch(setIsCashBackApplied(sent.usesCashback));
    // The guest may have changed the note since, so store the one that the server knows.
    dispatch(actionDispatcher('SET_PRICED_CART', { ...cartSnapshotOf(getState()), note: sent.note }));
    return true;
  };
