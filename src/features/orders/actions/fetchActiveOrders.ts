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

const isNew = ({ status }: OrderRecord) => serverNow() - readDate(status?.placed_at).valueOf() < maxListingDelay;

/**
 * Loads orders that the server doesn't list as live, so that home can show how they ended. Home keeps showing an order
 * as live if the server doesn't answer, or if the order is so new that it may not be listed yet.
 */
const checkIsOrderDeliveredAnsNeedsToShowRateRibbon =
  (departed: OrderRecord[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    for (const { order_id: orderId } of departed) {
      const isOver = await dispatch(fetchPlacedOrderById(orderId)).then(
        ({ success }) => !isNew(success.order),
        ({ isGone }: OrderLoadError) => isGone,
      );
      if (isOver) dispatch(dropLiveOrder(orderId));
    }
  };

const applyLiveOrders =
  (
    listed: OrderRecord[],
    knownBefore: OrderRecord[],
    { doNotCheckCartIdForOrder }: ActiveOrdersOptions,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The server may still list orders that have ended. Treat them like those that it no longer lists.
    const live = listed.filter((order) => !isOrderFinished(order));
    for (const orderId of Object.keys(getState().orderState.riderPath))
      if (!contains(live, orderId)) dispatch(clearRiderLocation({ orderId }));
    if (!doNotCheckCartIdForOrder && listed.some(isFromLocalCart(getState()))) dispatch(clearLocalOrderCartState());

    const unlisted = selectActiveOrders(getState()).filter(({ order_id }) => !contains(live, order_id));
    // Orders that weren't known before the request were placed while it was running.
    const [departed, placedSince] = partition(unlisted, ({ order_id }) => contains(knownBefore, order_id));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [...placedSince, ...live, ...departed]));
    await dispatch(checkIsOrderDeliveredAnsNeedsToShowRateRibbon(departed));
  };

/** The ordering modes of the latest request, joined into one string. */
let latestModes = '';
let latestRequest = Promise.resolve(true);

const loadActiveOrders =
  (ordering_mode_ids: ServerId[], options: ActiveOrdersOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stateBefore = getState();
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST_START'));
    const { data } = await appGetRequest<{ order?: OrderRecord[] }>(ApiEndpoints.fetch_user_live_orders, {
      ordering_mode_ids,
    });
    // The modes have changed since, so use the result of the newer request.
    if (latestModes !== ordering_mode_ids.join()) return latestRequest;
    const isSameGuest = selectAuthToken(getState()) === selectAuthToken(stateBefore);
    const knownBefore = selectActiveOrders(stateBefore);
    // The server may omit an empty list. That can't lose an order, because missing ones are loaded again.
    if (data && isSameGuest) await dispatch(applyLiveOrders(data.order ?? [], knownBefore, options));
    // Storing the same list again ends the loading state.
    else dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', selectActiveOrders(getState())));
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
    const isAlreadyRunning = state.orderState.isLoadingActiveOrders && latestModes === modes;
    if (!isAlreadyRunning) {
      latestModes = modes;
      latestRequest = dispatch(loadActiveOrders(modeIds, options));
    }
    return latestRequest;
  };
