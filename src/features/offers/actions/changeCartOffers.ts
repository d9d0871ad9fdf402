import type { UnknownAction } from '@reduxjs/toolkit';
import { isRefusal } from '@/api/answers';
import type { ApiFailure, ApiResult } from '@/api/results';
import type { CartSnapshot, ServerCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import type { CartAnswer } from '@/features/cart/actions/applyServerCart';
import { isValidCartReply } from '@/features/cart/actions/dispatchActionsToUpdateLocalCart';
import { queueCartRequest } from '@/features/cart/actions/queueCartRequest';
import { sendCart } from '@/features/cart/actions/sendCart';
import { showCartAlert } from '@/features/cart/actions/showCartAlert';
import { cartSnapshotOf, selectIsCartOutOfSync } from '@/features/cart/selectors/cartSync';
import { applyOutletChanges } from '@/features/outlets/actions/applyOutletChanges';
import { mergeOutletUpdate } from '@/features/outlets/rules/mergeOutletUpdate';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** The server's response after an offer has been applied or removed. */
interface OfferReply {
  cart: ServerCart;
  outlet: Outlet;
}

/** The parts that differ between applying and removing an offer, in the order in which `changeCartOffers` uses them. */
interface OfferChange {
  /** Starts the loading state. */
  started: UnknownAction;
  request: (outletId: number, cartId: number) => Promise<ApiResult<Partial<OfferReply>>>;
  /** Puts the server's cart into the store. */
  apply: (answer: CartAnswer) => AppThunk<Promise<unknown>>;
  /** Ends the loading state if something went wrong. */
  failed: UnknownAction;
}

/**
 * True if the cart has to be sent before its offers can change. Either the server's copy is out of date, or it may have
 * been paid for and must no longer change.
 */
const selectNeedsSending = (state: RootState) => selectIsCartOutOfSync(state) || selectMayHaveBeenPaid(state);

/**
 * Ends the loading state, and shows why the offer couldn't be applied or removed. Uses a general message if the server
 * gave no reason. Returns false, so that callers can return the result.
 */
const failWithAlert =
  ({ failed }: OfferChange, error?: ApiFailure['error']): AppThunk<boolean> =>
  (dispatch) => {
    dispatch(failed);
    const { message, errors } = error?.data ?? {};
    if (errors && 'rider_unavailable' in errors) dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', true));
    const texts = [message, ...Object.values(errors ?? {}).flat()].filter(Boolean);
    const title = label('apply_offer', 'offer');
    dispatch(showCartAlert({ title, message: texts.length > 0 ? texts.join(',') : label('apply_offer_error') }));
    return false;
  };

interface OfferResponse {
  /** Missing if the server didn't answer. */
  data?: Partial<OfferReply>;
  /** The cart and the outlet that the request was for. */
  sent: CartSnapshot;
  outlet: Outlet;
}

/** Puts the server's cart into the store, which may have to wait for the menu. Resolves to false if that fails. */
const applyResponse =
  (change: OfferChange, { data, sent, outlet }: OfferResponse): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // The cart has been ordered or cleared since the request was sent.
    if (selectCartId(getState()) !== sent.cartId) return true;
    const { cart, outlet: outletUpdate } = data ?? {};
    if (!cart || !isValidCartReply({ cart })) {
      // The server may have changed its copy anyway, so mark the cart as out of sync.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return dispatch(failWithAlert(change));
    }

    const updatedOutlet = outletUpdate ? mergeOutletUpdate(outletUpdate, outlet) : outlet;
    if (outletUpdate) dispatch(applyOutletChanges(outletUpdate));
    try {
      await dispatch(change.apply({ cart, outletSettings: updatedOutlet.settings, sent }));
      return true;
    } catch {
      return dispatch(failWithAlert(change));
    }
  };

/**
 * Sends the request and starts to apply the response, without waiting until that is done. `outcome` resolves to true if
 * the change has succeeded.
 */
const sendChange =
  (change: OfferChange): AppThunk<Promise<{ outcome: Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const sent = cartSnapshotOf(getState());
    if (!sent.cartId) return { outcome: Promise.resolve(true) };
    const outlet = selectSelectedOutlet(getState());
    // Give up if the cart still needs sending, because that would have to wait for the queue in which this runs.
    if (!outlet || selectNeedsSending(getState())) {
      return { outcome: Promise.resolve(dispatch(failWithAlert(change))) };
    }

    // The response to an earlier request may have ended the loading state, so start it again.
    dispatch(change.started);
    const reply = await change.request(outlet.outlet_id, sent.cartId);
    if (isRefusal(reply)) return { outcome: Promise.resolve(dispatch(failWithAlert(change, reply.error))) };
    return { outcome: dispatch(applyResponse(change, { data: reply.data, sent, outlet })) };
  };

/**
 * Applies or removes an offer. If that fails, shows an alert and resolves to false. Resolves to true if there is no
 * cart to change.
 */
export const changeCartOffers =
  (change: OfferChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Show the loading state while the change waits for its turn.
    if (selectOutletId(getState()) && selectCartId(getState())) dispatch(change.started);
    // Send the cart before queueing the change, because sending uses the same queue.
    if (selectNeedsSending(getState())) await dispatch(sendCart());
    // The queue waits for the promise that it gets, but not for one inside an object. The next request can therefore
    // start while this response is still waiting for the menu.
    const { outcome } = await queueCartRequest(() => dispatch(sendChange(change)));
    return outcome;
  };
