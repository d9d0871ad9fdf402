import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiFailure, ApiResult } from '@/api/client';
import type { ServerCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { claimCart, inTurn, startCartSend } from '@/features/cart/actions/cartSends';
import { tellsOfLines } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { sendCart } from '@/features/cart/actions/sendCart';
import { showCartAlert } from '@/features/cart/actions/showCartAlert';
import type { Units } from '@/features/cart/rules/unitsOf';
import { followOutlet } from '@/features/outlets/actions/followOutlet';
import { keepKnownService } from '@/features/outlets/rules/keepKnownService';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectMayBePaid } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** The cart at its new price, as the server answers when an offer comes or goes. */
export interface OfferReply {
  cart: ServerCart;
  outlet: Outlet;
}

interface OfferChange {
  started: UnknownAction;
  failed: UnknownAction;
  ask: (outletId: number, cartId: number) => Promise<ApiResult<Partial<OfferReply>>>;
  /** Takes over the answer. `units`: what was in the cart when the server was asked. */
  takeOver: (reply: OfferReply, units: Units) => Promise<void>;
}

/** The server's copy is not the cart that is held, or may not be changed any more. */
const selectNeedsSending = (state: RootState) => state.cartState.isServerBehind || selectMayBePaid(state);

/** What the server reads beside the offer. */
export const offerBodyOf = ({ cartState, locationState }: RootState) => ({
  use_reward_points: cartState.useRewardsPointsForCart,
  longitude: locationState.userLatLong?.longitude ?? null,
  latitude: locationState.userLatLong?.latitude ?? null,
});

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

const changeNow =
  ({ started, failed, ask, takeOver }: OfferChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const held = selectSelectedOutlet(getState());
    const cartId = selectCartId(getState());
    if (!cartId) return true;
    const fail = (failure?: ApiFailure) => {
      dispatch(failed);
      dispatch(tellOfferError(failure));
      return false;
    };
    if (!held || selectNeedsSending(getState())) return fail();

    // Again: the answer to a cart that was on its way has said that none runs.
    dispatch(started);
    const send = dispatch(startCartSend());
    try {
      const reply = await ask(held.outlet_id, cartId);
      if (!reply.success) return fail(reply);
      const { cart, outlet: told } = reply.data;
      if (!cart || !tellsOfLines({ cart })) return fail();
      claimCart(send);
      const outlet = told ? keepKnownService(told, held) : held;
      if (told) dispatch(followOutlet(told));
      await takeOver({ cart, outlet }, send.units);
      return true;
    } catch {
      return fail();
    }
  };

/**
 * Has the server change the offers of its copy of the cart. False: the guest has been told why not. Without a cart there
 * is nothing to do. Where the server needs the cart first, it is sent before the change begins: within it, each would
 * wait for the other.
 */
export const changeOffers =
  (change: OfferChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (selectOutletId(getState()) && selectCartId(getState())) dispatch(change.started);
    if (selectNeedsSending(getState())) await dispatch(sendCart());
    const mode = selectSelectedModeKey(getState());
    const isDone = await dispatch(inTurn('offerChanges', () => dispatch(changeNow(change))));
    // The outlet has given up the ordering mode that the answer is for.
    if (selectSelectedModeKey(getState()) !== mode) await dispatch(sendCart());
    return isDone;
  };
