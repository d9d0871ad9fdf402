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
 * Sends the request and starts to apply the response. `isDone` is wrapped in an object, because the queue would
 * otherwise wait for it and hold up the next request.
 */
const sendChange =
  (change: OfferChange): AppThunk<Promise<{ isDone: boolean | Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const sent = cartSnapshotOf(getState());
    if (!sent.cartId) return { isDone: true };
    const outlet = selectSelectedOutlet(getState());
    // `changeCartOffers` has already tried to send the cart, so it can't be sent now.
    if (!outlet || selectNeedsSending(getState())) return { isDone: dispatch(failWithAlert(change)) };

    // Dispatch `started` again, because the response to an earlier request may have ended the loading state.
    dispatch(change.started);
    const reply = await change.request(outlet.outlet_id, sent.cartId);
    if (isRefusal(reply)) return { isDone: dispatch(failWithAlert(change, reply.error)) };
    return { isDone: dispatch(applyResponse(change, { data: reply.data, sent, outlet })) };
  };

/**
 * Applies or removes an offer. If that fails, shows an alert and resolves to false. Resolves to true if there is no
 * cart to change. If the cart has to be sent first, that happens before the change is queued, because sending uses the
 * same queue.
 */
export const changeCartOffers =
  (change: OfferChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (selectOutletId(getState()) && selectCartId(getState())) dispatch(change.started);
    if (selectNeedsSending(getState())) await dispatch(sendCart());
    const { isDone } = await queueCartRequest(() => dispatch(sendChange(change)));
    return isDone;
  };
