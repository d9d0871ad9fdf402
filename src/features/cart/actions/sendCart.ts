import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { ApiFailure, ApiResult } from '@/api/client';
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
  /** The cart that was sent. `undefined` while the send is still waiting. */
  cart?: CartSnapshot;
  answered: Promise<void>;
}

/** The latest send, until it has been answered. */
let latest: Send | undefined;

/** Changes that the server hasn't confirmed yet, oldest first, each with the cart right after it. */
const unconfirmedChanges: { undo: () => void; cart: CartSnapshot }[] = [];

/**
 * Undoes the unconfirmed changes, latest first, but only as long as nothing else has changed since. Returns true if any
 * was undone. Tells the guest in a toast, except on the cart screen, which shows an alert instead.
 */
const undoChanges = (): AppThunk<boolean> => (_, getState) => {
  const undone = unconfirmedChanges
    .splice(0)
    .reverse()
    .filter(({ undo, cart }) => {
      const now = cartSnapshotOf(getState());
      const isNewest = isSameCartExceptNote({ ...cart, cartId: now.cartId }, now);
      if (isNewest) undo();
      return isNewest;
    });
  if (undone.length > 0 && !isOnCartRoute())
    showToast({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
  return undone.length > 0;
};

/** Guests can open the cart from their last visit before the app has found its outlet. */
const isLoadingOutlet = (state: RootState) => !selectHasModes(state) && state.applicationState.isLoadingNearestOutLet;

const noConnection: ApiFailure = { success: false, msg: '', isNetworkError: true };
const noOrderingMode: ApiFailure = { success: false, msg: '', isNetworkError: false };

/**
 * False if the changes have to be undone. If the server returns its own cart, that replaces the one on the phone. If it
 * no longer has the cart, the phone clears it.
 */
const needsNoUndo = ({ success, statusCode, error }: ApiResult) =>
  success || statusCode === 404 || Boolean(error?.data?.cart);

/**
 * Sends the cart as it is when its turn in the queue comes. `rest` is the handling of the response. It doesn't block
 * the queue, because it may have to wait for a menu. If the server's copy may have been paid for, the cart gets a new
 * copy, unless it has become an order. Nothing is sent while the guest is being asked which table the cart is for.
 */
const sendNow =
  (send: Send): AppThunk<Promise<{ rest?: Promise<void> }>> =>
  async (dispatch, getState) => {
    await dispatch(ensureDeviceId());
    await waitAtMost(dispatch(waitWhile(isLoadingOutlet)), requiredTimeout);
    const outlet = selectSelectedOutlet(getState());
    // The outlet may have ordering modes again by now.
    if (outlet && !selectModeToOrderIn(getState())?.orderingModeId)
      await waitAtMost(dispatch(refreshOutlet(outlet.outlet_id)), requiredTimeout);
    const isOrderStatusKnown =
      !outlet || !selectMayHaveBeenPaid(getState()) || (await dispatch(checkIsInProcessCartIdProcessed({ outlet })));

    const state = getState();
    if (mustAskWhichTable(state)) return {};
    const cart = cartSnapshotOf(state);
    const cartId = selectMayHaveBeenPaid(state) ? null : cart.cartId;
    const tableBefore = selectPreviousTable(state);
    const sentCount = unconfirmedChanges.length;
    send.cart = cart;
    if (!cartId && !selectHasCartItems(state)) {
      const isEmptied = unconfirmedChanges.splice(0).length > 0 || cart.cartId;
      return { rest: isEmptied ? dispatch(clearLocalCart()) : undefined };
    }
    // Nothing can be ordered here, so the cart stays on the phone until there is an ordering mode.
    if (!cart.outletId || !cart.modeId)
      return { rest: dispatch(undoChanges()) ? dispatch(onCartUpdateError(noOrderingMode)) : undefined };

    const canSend = isOrderStatusKnown && selectUserDeviceId(state);
    const cartResponse = canSend ? await dispatch(createOrUpdateCart(cart, cart.outletId, cartId)) : noConnection;
    if (cartResponse.statusCode === 422 && (await dispatch(joinTableSession(cart, tableBefore))))
      return dispatch(sendNow(send));
    const hasNewerSend = latest !== send;
    if (needsNoUndo(cartResponse)) unconfirmedChanges.splice(0, hasNewerSend ? sentCount : unconfirmedChanges.length);
    else if (!hasNewerSend) dispatch(undoChanges());
    else {
      // The next send will show whatever is still wrong.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return {};
    }
    const outletSettings = selectSelectedOutlet(getState())?.settings;
    return { rest: dispatch(handleCartErrorAlert({ cartResponse, outletSettings, sent: { cart, tableBefore } })) };
  };

const queueSend = (): AppThunk<Send> => (dispatch) => {
  const send: Send = { answered: Promise.resolve() };
  send.answered = queueCartRequest(() => dispatch(sendNow(send)))
    .then(({ rest }) => rest)
    .catch((error) => {
      dispatch(undoChanges());
      return dispatch(onCartUpdateException({ error, function: send.cart?.cartId ? 'updateCart' : 'createCart' }));
    })
    .finally(() => {
      if (latest === send) latest = undefined;
    });
  return send;
};

/** Includes sends that are requested in the meantime. */
const waitForAllSends = async () => {
  while (latest) await latest.answered;
};

/**
 * Brings the server's copy in line with the cart on the phone. Call it after changing the cart. The call joins a send
 * that is still waiting, or the running one if that carries the same cart. `undo` reverts the caller's change if the
 * server doesn't get it.
 */
export const sendCart =
  (undo?: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const cart = cartSnapshotOf(getState());
    if (undo) unconfirmedChanges.push({ undo, cart });
    if (!latest || (latest.cart && !isEqual(latest.cart, cart))) latest = dispatch(queueSend());
    return waitForAllSends();
  };
