import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { ApiFailure, ApiResult } from '@/api/client';
import type { WantedCart } from '@/constants/records/cart';
import { ensureDeviceId } from '@/features/account/actions/ensureDeviceId';
import { selectTableBefore } from '@/features/dine-in/selectors/selectTableBefore';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectHasModes, selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectHasCartItems, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { isTableInQuestion } from '../selectors/isTableInQuestion';
import { costTheSame, wantedCart } from '../selectors/wantedCart';
import { checkIsInProcessCartIdProcessed } from './checkIsInProcessCartIdProcessed';
import { clearLocalCart } from './clearLocalCart';
import { createOrUpdateCart } from './createOrUpdateCart';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { inTurn } from './inTurn';
import { joinTableSession } from './joinTableSession';
import { onCartUpdateError } from './onCartUpdateError';
import { onCartUpdateException } from './onCartUpdateException';

interface Send {
  /** What it carries. Until it leaves, that is whatever the cart is by then. */
  cart?: WantedCart;
  answered: Promise<void>;
}

/** The one that was asked for last, until it is answered. */
let latest: Send | undefined;

/** What the guest has changed by a press and the server has not confirmed yet, each with the cart right after it. */
const presses: { undo: () => void; cart: WantedCart }[] = [];

/**
 * The server has not heard of what the guest has pressed: they see it undone, the latest first, and each only if nothing
 * has changed since. In the cart an alert tells them why, elsewhere they are told here.
 */
const takeBack = (): AppThunk<boolean> => (_, getState) => {
  const undone = presses
    .splice(0)
    .reverse()
    .filter(({ undo, cart }) => {
      const now = wantedCart(getState());
      const isNewest = costTheSame({ ...cart, cartId: now.cartId }, now);
      if (isNewest) undo();
      return isNewest;
    });
  if (undone.length > 0 && !isOnCartRoute())
    showBanner({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
  return undone.length > 0;
};

/** A guest can open the cart of their last visit before the app knows its outlet. */
const isOutletComing = (state: RootState) => !selectHasModes(state) && state.applicationState.isLoadingNearestOutLet;

const noConnection: ApiFailure = { success: false, msg: '', isNetworkError: true };
const noWayToOrder: ApiFailure = { success: false, msg: '', isNetworkError: false };

/** The server has taken the presses, or has given up the whole cart. */
const isSettled = ({ success, statusCode, error }: ApiResult) =>
  success || statusCode === 404 || Boolean(error?.data?.cart);

/**
 * A send leaves with the cart as it is when its turn comes. What follows from the answer is no part of the turn: it may
 * wait for a menu. A copy that may have been paid for stays as it is, and another one is made, unless it has become an
 * order. None leaves while the guest has to say which table counts.
 */
const leave =
  (send: Send): AppThunk<Promise<{ rest?: Promise<void> }>> =>
  async (dispatch, getState) => {
    await dispatch(ensureDeviceId());
    await waitAtMost(dispatch(waitWhile(isOutletComing)), requiredTimeout);
    const outlet = selectSelectedOutlet(getState());
    // It may have had no ordering modes for a moment only, and nobody else asks again.
    if (outlet && !selectModeToOrderIn(getState())?.orderingModeId)
      await waitAtMost(dispatch(refreshOutlet(outlet.outlet_id)), requiredTimeout);
    const isAnswered =
      !outlet || !selectMayHaveBeenPaid(getState()) || (await dispatch(checkIsInProcessCartIdProcessed({ outlet })));

    const state = getState();
    if (isTableInQuestion(state)) return {};
    const cart = wantedCart(state);
    const cartId = selectMayHaveBeenPaid(state) ? null : cart.cartId;
    const tableBefore = selectTableBefore(state);
    const told = presses.length;
    send.cart = cart;
    if (!cartId && !selectHasCartItems(state)) {
      const isEmptied = presses.splice(0).length > 0 || cart.cartId;
      return { rest: isEmptied ? dispatch(clearLocalCart()) : undefined };
    }
    // Nothing can be ordered where the guest is now: the cart waits for another ordering mode.
    if (!cart.outletId || !cart.modeId)
      return { rest: dispatch(takeBack()) ? dispatch(onCartUpdateError(noWayToOrder)) : undefined };

    const canAsk = isAnswered && selectUserDeviceId(state);
    const cartResponse = canAsk ? await dispatch(createOrUpdateCart(cart, cart.outletId, cartId)) : noConnection;
    if (cartResponse.statusCode === 422 && (await dispatch(joinTableSession(cart, tableBefore))))
      return dispatch(leave(send));
    const isFollowed = latest !== send;
    if (isSettled(cartResponse)) presses.splice(0, isFollowed ? told : presses.length);
    else if (!isFollowed) dispatch(takeBack());
    else {
      // The answer to the next one tells what is still wrong.
      dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      return {};
    }
    const outletSettings = selectSelectedOutlet(getState())?.settings;
    return { rest: dispatch(handleCartErrorAlert({ cartResponse, outletSettings, sent: { cart, tableBefore } })) };
  };

const queueSend = (): AppThunk<Send> => (dispatch) => {
  const send: Send = { answered: Promise.resolve() };
  send.answered = inTurn(() => dispatch(leave(send)))
    .then(({ rest }) => rest)
    .catch((error) => {
      dispatch(takeBack());
      return dispatch(onCartUpdateException({ error, function: send.cart?.cartId ? 'updateCart' : 'createCart' }));
    })
    .finally(() => {
      if (latest === send) latest = undefined;
    });
  return send;
};

/** Whoever waits for the server to have the cart waits for every send that has become necessary meanwhile. */
const allAnswered = async () => {
  while (latest) await latest.answered;
};

/**
 * Brings the server's copy in line with the cart on the phone. Whoever changes that asks for it afterwards, and joins the
 * send that waits, or the one under way if it carries the same cart. `undo` takes the change back if the server never
 * hears of it.
 */
export const sendCart =
  (undo?: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const cart = wantedCart(getState());
    if (undo) presses.push({ undo, cart });
    if (!latest || (latest.cart && !isEqual(latest.cart, cart))) latest = dispatch(queueSend());
    return allAnswered();
  };
