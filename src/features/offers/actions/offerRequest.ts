import type { UnknownAction } from '@reduxjs/toolkit';
import { isSilence } from '@/api/answers';
import type { ApiFailure, ApiResult } from '@/api/client';
import type { ServerCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import type { CartAnswer } from '@/features/cart/actions/applyServerCart';
import { tellsOfLines } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { inTurn } from '@/features/cart/actions/inTurn';
import { sendCart } from '@/features/cart/actions/sendCart';
import { showCartAlert } from '@/features/cart/actions/showCartAlert';
import { selectIsCartOutOfSync, wantedCart } from '@/features/cart/selectors/wantedCart';
import { applyOutletChanges } from '@/features/outlets/actions/applyOutletChanges';
import { keepKnownService } from '@/features/outlets/rules/keepKnownService';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** The cart at its new price, as the server answers when an offer comes or goes. */
interface OfferReply {
  cart: ServerCart;
  outlet: Outlet;
}

interface OfferChange {
  started: UnknownAction;
  failed: UnknownAction;
  ask: (outletId: number, cartId: number) => Promise<ApiResult<Partial<OfferReply>>>;
  takeOver: (answer: CartAnswer) => AppThunk<Promise<unknown>>;
}

/** The server's copy is not the cart that is held, or may not be changed any more. */
const selectNeedsSending = (state: RootState) => selectIsCartOutOfSync(state) || selectMayHaveBeenPaid(state);

/** Says why an offer could not be applied or removed. Without a reason from the server it is the general one. */
const tellOfferError =
  (failure?: ApiFailure): AppThunk =>
  (dispatch) => {
    const { message, errors } = failure?.error?.data ?? {};
    if (errors && 'rider_unavailable' in errors) dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', true));
    const texts = [message, ...Object.values(errors ?? {}).flat()].filter(Boolean);
    const title = label('apply_offer', 'offer');
    dispatch(showCartAlert({ title, message: texts.length > 0 ? texts.join(',') : label('apply_offer_error') }));
  };

/** The turn of a change. What follows from the answer is no part of it: it may wait for a menu. */
const changeNow =
  ({ started, failed, ask, takeOver }: OfferChange): AppThunk<Promise<{ rest: boolean | Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const held = selectSelectedOutlet(getState());
    const sent = wantedCart(getState());
    if (!sent.cartId) return { rest: true };
    const fail = (failure?: ApiFailure) => {
      dispatch(failed);
      dispatch(tellOfferError(failure));
      return { rest: false };
    };
    if (!held || selectNeedsSending(getState())) return fail();

    // Again: the answer to a cart that was on its way has said that none runs.
    dispatch(started);
    const reply = await ask(held.outlet_id, sent.cartId);
    if (!reply.success && !isSilence(reply)) return fail(reply);
    // An order has taken the cart meanwhile.
    if (selectCartId(getState()) !== sent.cartId) return { rest: true };
    const { cart, outlet: told } = reply.data ?? {};
    if (!cart || !tellsOfLines({ cart })) {
      // The server may have changed its copy all the same.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return fail();
    }
    const outlet = told ? keepKnownService(told, held) : held;
    if (told) dispatch(applyOutletChanges(told));
    const taken = dispatch(takeOver({ cart, outletSettings: outlet.settings, sent }));
    return {
      rest: taken.then(
        () => true,
        () => fail().rest,
      ),
    };
  };

/**
 * Has the server change the offers of its copy of the cart. False: the guest has been told why not. Without a cart there
 * is nothing to do. Where the server needs the cart first, it is sent before the change takes its turn.
 */
export const changeOffers =
  (change: OfferChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (selectOutletId(getState()) && selectCartId(getState())) dispatch(change.started);
    if (selectNeedsSending(getState())) await dispatch(sendCart());
    const { rest } = await inTurn(() => dispatch(changeNow(change)));
    return rest;
  };
