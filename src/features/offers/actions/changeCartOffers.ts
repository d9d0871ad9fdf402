import type { UnknownAction } from '@reduxjs/toolkit';
import { isSilence } from '@/api/answers';
import type { ApiFailure, ApiResult } from '@/api/results';
import type { ServerCart } from '@/constants/records/cart';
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

interface OfferChange {
  started: UnknownAction;
  failed: UnknownAction;
  request: (outletId: number, cartId: number) => Promise<ApiResult<Partial<OfferReply>>>;
  apply: (answer: CartAnswer) => AppThunk<Promise<unknown>>;
}

/**
 * True if the cart has to be sent before its offers can change. Either the server's copy is out of date, or it may have
 * been paid for and must no longer change.
 */
const selectNeedsSending = (state: RootState) => selectIsCartOutOfSync(state) || selectMayHaveBeenPaid(state);

/** Shows why an offer couldn't be applied or removed. Uses a general message if the server gave no reason. */
const showOfferError =
  (failure?: ApiFailure): AppThunk =>
  (dispatch) => {
    const { message, errors } = failure?.error?.data ?? {};
    if (errors && 'rider_unavailable' in errors) dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', true));
    const texts = [message, ...Object.values(errors ?? {}).flat()].filter(Boolean);
    const title = label('apply_offer', 'offer');
    dispatch(showCartAlert({ title, message: texts.length > 0 ? texts.join(',') : label('apply_offer_error') }));
  };

/**
 * Sends the request and starts to apply the response. `isDone` is wrapped in an object, because the queue would
 * otherwise wait for it, and applying the response may have to wait for the menu.
 */
const sendChange =
  ({ started, failed, request, apply }: OfferChange): AppThunk<Promise<{ isDone: boolean | Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const fail = (failure?: ApiFailure) => {
      dispatch(failed);
      dispatch(showOfferError(failure));
      return { isDone: false };
    };
    const sent = cartSnapshotOf(getState());
    if (!sent.cartId) return { isDone: true };
    const outlet = selectSelectedOutlet(getState());
    // `changeCartOffers` has already tried to send the cart, so it can't be sent now.
    if (!outlet || selectNeedsSending(getState())) return fail();

    // Dispatch `started` again, because the response to an earlier request may have ended the loading state.
    dispatch(started);
    const reply = await request(outlet.outlet_id, sent.cartId);
    if (!reply.success && !isSilence(reply)) return fail(reply);
    // The cart has been ordered or cleared since.
    if (selectCartId(getState()) !== sent.cartId) return { isDone: true };
    const { cart, outlet: outletUpdate } = reply.data ?? {};
    if (!cart || !isValidCartReply({ cart })) {
      // The server may have changed its copy anyway, so mark the cart as out of sync.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return fail();
    }

    const { settings: outletSettings } = outletUpdate ? mergeOutletUpdate(outletUpdate, outlet) : outlet;
    if (outletUpdate) dispatch(applyOutletChanges(outletUpdate));
    const applied = dispatch(apply({ cart, outletSettings, sent }));
    const isDone = applied.then(
      () => true,
      () => fail().isDone,
    );
    return { isDone };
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
