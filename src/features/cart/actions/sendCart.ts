import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { ApiFailure, ApiResult } from '@/api/results';
import type { CartSnapshot } from '@/constants/records/cart';
import { ensureDeviceId } from '@/features/account/actions/ensureDeviceId';
import { selectPreviousTable } from '@/features/dine-in/selectors/selectPreviousTable';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectHasModes, selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectHasCartItems, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { cartSnapshotOf, isSameCartExceptNote } from '../selectors/cartSync';
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { mustAskWhichTable } from '../selectors/mustAskWhichTable';
import { checkIsInProcessCartIdProcessed } from './checkIsInProcessCartIdProcessed';
import { clearLocalCart } from './clearLocalCart';
import { createOrUpdateCart } from './createOrUpdateCart';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { joinTableSession } from './joinTableSession';
import { onCartUpdateError } from './onCartUpdateError';
import { onCartUpdateException } from './onCartUpdateException';
import { queueCartRequest } from './queueCartRequest';

interface Send {
  /** The cart that was sent. `undefined` while the request is still waiting in the queue. */
  cart?: CartSnapshot;
  /** Resolves once the response has been handled. */
  finished: Promise<void>;
}

/** The latest sync. `undefined` once it has finished. */
let latest: Send | undefined;

/** Changes that the server hasn't confirmed yet, oldest first, each with the cart as it was right after the change. */
const unconfirmedChanges: { undo: () => void; cart: CartSnapshot }[] = [];

/**
 * Undoes the unconfirmed changes, latest first, but only as long as nothing else has changed since. Returns true if any
 * were undone. Tells the guest in a toast, except on the cart screen, which shows an alert instead.
 */
const undoChanges = (): AppThunk<boolean> => (_, getState) => {
  let hasUndone = false;
  for (const { undo, cart } of unconfirmedChanges.splice(0).reverse()) {
    const now = cartSnapshotOf(getState());
    if (!isSameCartExceptNote({ ...cart, cartId: now.cartId }, now)) continue;
    undo();
    hasUndone = true;
  }
  if (hasUndone && !isOnCartRoute())
    showToast({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
  return hasUndone;
};

/** Guests can open the cart from their last visit before the app has found the nearest outlet. */
const isLoadingOutlet = (state: RootState) => !selectHasModes(state) && state.applicationState.isLoadingNearestOutLet;

const noConnection: ApiFailure = { success: false, msg: '', isNetworkError: true };
const noOrderingMode: ApiFailure = { success: false, msg: '', isNetworkError: false };

/**
 * True if the server has neither accepted the cart nor returned a corrected one. After a 404, there is nothing to undo,
 * because the phone clears its cart.
 */
const mustUndoChanges = ({ success, statusCode, error }: ApiResult) =>
  !success && statusCode !== 404 && !error?.data?.cart;

/**
 * Loads what a cart request needs. Resolves to false if the server's copy may have been paid for and the server doesn't
 * say whether it has become an order.
 */
const prepareSend = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(ensureDeviceId());
  await waitAtMost(dispatch(waitWhile(isLoadingOutlet)), requiredTimeout);
  const outlet = selectSelectedOutlet(getState());
  if (!outlet) return true;
  // The outlet may have ordering modes again by now.
  if (!selectModeToOrderIn(getState())?.orderingModeId)
    await waitAtMost(dispatch(refreshOutlet(outlet.outlet_id)), requiredTimeout);
  return !selectMayHaveBeenPaid(getState()) || dispatch(checkIsInProcessCartIdProcessed({ outlet }));
};

interface SendResult {
  /** The handling of the response. It doesn't block the queue, because it may have to wait for a menu. */
  handling?: Promise<void>;
}

/** Clears what an empty cart leaves behind, such as its note. */
const clearEmptyCart =
  ({ cartId }: CartSnapshot): AppThunk<SendResult> =>
  (dispatch) => {
    const wasFilled = cartId || unconfirmedChanges.length > 0;
    unconfirmedChanges.splice(0);
    return wasFilled ? { handling: dispatch(clearLocalCart()) } : {};
  };

/** Sends the cart as it is when the queue reaches this request. */
const sendNow =
  (send: Send): AppThunk<Promise<SendResult>> =>
  async (dispatch, getState) => {
    const isOrderStatusKnown = await dispatch(prepareSend());
    const state = getState();
    if (mustAskWhichTable(state)) return {};
    const cart = cartSnapshotOf(state);
    const tableBefore = selectPreviousTable(state);
    const sentChangeCount = unconfirmedChanges.length;
    // If the server's copy may have been paid for, it must no longer change, so create a new one.
    const cartIdToUpdate = selectMayHaveBeenPaid(state) ? null : cart.cartId;
    send.cart = cart;
    if (!cartIdToUpdate && !selectHasCartItems(state)) return dispatch(clearEmptyCart(cart));
    // Nothing can be ordered here, so the cart stays on the phone until there is an ordering mode.
    if (!cart.outletId || !cart.modeId) {
      const hasUndone = dispatch(undoChanges());
      return hasUndone ? { handling: dispatch(onCartUpdateError(noOrderingMode)) } : {};
    }

    const canSend = isOrderStatusKnown && selectUserDeviceId(state);
    const cartResponse = canSend
      ? await dispatch(createOrUpdateCart(cart, cart.outletId, cartIdToUpdate))
      : noConnection;
    if (cartResponse.statusCode === 422 && (await dispatch(joinTableSession(cart, tableBefore))))
      return dispatch(sendNow(send));

    const hasNewerSend = latest !== send;
    const isRejected = mustUndoChanges(cartResponse);
    if (isRejected && hasNewerSend) {
      // The newer sync includes these changes, and reports whatever is still wrong.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return {};
    }
    if (isRejected) {
      dispatch(undoChanges());
    } else {
      // Without a newer sync, any later changes have led back to the same cart, so they are confirmed, too.
      unconfirmedChanges.splice(0, hasNewerSend ? sentChangeCount : unconfirmedChanges.length);
    }
    const outletSettings = selectSelectedOutlet(getState())?.settings;
    // Start this here, because it stores the new cart's id, which the next request in the queue needs.
    return { handling: dispatch(handleCartErrorAlert({ cartResponse, outletSettings, sent: cart, tableBefore })) };
  };

const queueSend = (): AppThunk<Send> => (dispatch) => {
  const send: Send = { finished: Promise.resolve() };
  send.finished = queueCartRequest(() => dispatch(sendNow(send)))
    .then(({ handling }) => handling)
    .catch((error) => {
      dispatch(undoChanges());
      return dispatch(onCartUpdateException({ error, function: send.cart?.cartId ? 'updateCart' : 'createCart' }));
    })
    .finally(() => {
      if (latest === send) latest = undefined;
    });
  return send;
};

/** Also waits for syncs that are started in the meantime. */
const waitForAllSends = async () => {
  while (latest) await latest.finished;
};

/**
 * Updates the server's copy to match the cart on the phone. Call this after changing the cart. If a sync is already
 * waiting, or a running one is sending the same cart, this joins it. `undo` reverts the caller's change if the sync
 * fails.
 */
export const sendCart =
  (undo?: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const cart = cartSnapshotOf(getState());
    if (undo) unconfirmedChanges.push({ undo, cart });
    const canJoin = latest && (!latest.cart || isEqual(latest.cart, cart));
    if (!canJoin) latest = dispatch(queueSend());
    return waitForAllSends();
  };
