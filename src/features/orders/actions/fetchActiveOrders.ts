import { partition } from 'es-toolkit/array/partition';
import { uniqBy } from 'es-toolkit/array/uniqBy';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId, readDate } from '@/constants/serverValues';
import { clockTolerance, serverNow } from '@/platform/serverClock';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectAuthToken } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { isFromLocalCart } from '../selectors/isFromLocalCart';
import { selectLiveOrderModes } from '../selectors/selectLiveOrderModes';
import { clearLocalOrderCartState } from './clearLocalOrderCartState';
import { clearRiderLocation } from './clearRiderLocation';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import { dropLiveOrder } from './liveOrders';
import type { OrderLoadError } from './loadOrder';

interface ActiveOrdersOptions {
  /** Keeps the cart even if it has become one of the loaded orders. */
  doNotCheckCartIdForOrder?: boolean;
}

/** Includes the modes of known live orders, because their outlets may be missing from the outlet list. */
const modesToQuery = (state: RootState) => {
  const known = selectActiveOrders(state).flatMap(({ ordering_mode: mode }) => mode?.id ?? []);
  return uniqBy([...selectLiveOrderModes(state), ...known], String);
};

const contains = (orders: OrderRecord[], id: ServerId) => orders.some(({ order_id }) => isSameId(order_id, id));

/** How long the server may take to list a new order, in milliseconds. Allows for clocks that differ. */
const maxListingDelay = clockTolerance + 60_000;

const isTooNewToBeListed = ({ status }: OrderRecord) =>
  serverNow() - readDate(status?.placed_at).valueOf() < maxListingDelay;

/**
 * Loads orders that the server doesn't list as live, so that home can show how they ended. Home keeps showing an order
 * as live if the server doesn't answer, or if the order is so new that it may not be listed yet.
 */
const checkIsOrderDeliveredAnsNeedsToShowRateRibbon =
  (maybeEnded: OrderRecord[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    for (const { order_id: orderId } of maybeEnded) {
      const hasEnded = await dispatch(fetchPlacedOrderById(orderId)).then(
        ({ success }) => !isTooNewToBeListed(success.order),
        ({ isGone }: OrderLoadError) => isGone,
      );
      if (hasEnded) dispatch(dropLiveOrder(orderId));
    }
  };

/**
 * Updates home with the orders that the server lists as live. `knownBefore` are the ones that home showed before the
 * request.
 */
const applyLiveOrders =
  (
    listed: OrderRecord[],
    knownBefore: OrderRecord[],
    { doNotCheckCartIdForOrder }: ActiveOrdersOptions,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The server may still list orders that have ended. Treat them like orders that are missing from the list.
    const live = listed.filter((order) => !isOrderFinished(order));
    for (const orderId of Object.keys(getState().orderState.riderPath))
      if (!contains(live, orderId)) dispatch(clearRiderLocation({ orderId }));
    if (!doNotCheckCartIdForOrder && listed.some(isFromLocalCart(getState()))) dispatch(clearLocalOrderCartState());

    const missing = selectActiveOrders(getState()).filter(({ order_id }) => !contains(live, order_id));
    // Orders that weren't known before the request were placed while it was running. The others may have ended.
    const [maybeEnded, justPlaced] = partition(missing, ({ order_id }) => contains(knownBefore, order_id));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [...justPlaced, ...live, ...maybeEnded]));
    await dispatch(checkIsOrderDeliveredAnsNeedsToShowRateRibbon(maybeEnded));
  };

/** The latest request and its ordering modes. While a request is running, calls for the same modes share it. */
let latest = { modes: '', result: Promise.resolve(true) };

const loadActiveOrders =
  (ordering_mode_ids: ServerId[], options: ActiveOrdersOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stateBefore = getState();
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST_START'));
    const { data } = await appGetRequest<{ order?: OrderRecord[] }>(ApiEndpoints.fetch_user_live_orders, {
      ordering_mode_ids,
    });
    // A newer request has asked for other modes since, so wait for its result instead.
    const isReplaced = latest.modes !== ordering_mode_ids.join();
    if (isReplaced) return latest.result;

    const isSameGuest = selectAuthToken(getState()) === selectAuthToken(stateBefore);
    if (data && isSameGuest) {
      // The server may omit an empty list. No order gets lost, because each missing one is then loaded separately.
      await dispatch(applyLiveOrders(data.order ?? [], selectActiveOrders(stateBefore), options));
    } else {
      // Storing the same list again ends the loading state.
      dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', selectActiveOrders(getState())));
    }
    return data !== undefined;
  };

/** Loads the guest's live orders. If that fails, keeps the known ones and resolves to false. */
export const fetchActiveOrders =
  (options: ActiveOrdersOptions = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const modeIds = modesToQuery(state);
    if (!selectAuthToken(state) || modeIds.length === 0) return true;
    const modes = modeIds.join();
    const isAlreadyRunning = state.orderState.isLoadingActiveOrders && latest.modes === modes;
    if (!isAlreadyRunning) latest = { modes, result: dispatch(loadActiveOrders(modeIds, options)) };
    return latest.result;
  };
