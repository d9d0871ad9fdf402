import { partition } from 'es-toolkit/array/partition';
import { uniqBy } from 'es-toolkit/array/uniqBy';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { isSameId, readDate } from '@/constants/serverValues';
import { clockDifference, serverNow } from '@/platform/serverClock';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectAuthToken } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';
import { isOfHeldCart } from '../selectors/isOfHeldCart';
import { selectFollowedModes } from '../selectors/selectFollowedModes';
import { clearLocalOrderCartState } from './clearLocalOrderCartState';
import { clearRiderLocation } from './clearRiderLocation';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import { dropLiveOrder } from './liveOrders';
import type { OrderLoss } from './loadOrder';

interface ActiveOrdersOptions {
  doNotCheckCartIdForOrder?: boolean;
}

/** All at once, whichever the guest has chosen. An order that is known may be of an outlet that is not, or no longer. */
const modesToAskFor = (state: RootState) => {
  const known = selectActiveOrders(state).flatMap(({ ordering_mode: mode }) => mode?.id ?? []);
  return uniqBy([...selectFollowedModes(state), ...known], String);
};

const has = (orders: OrderRecord[], id: ServerId) => orders.some(({ order_id }) => isSameId(order_id, id));

/** By then the server lists a new order among the live ones, whatever the phone's clock says, in milliseconds. */
const longestListing = clockDifference + 60_000;

const isNew = ({ status }: OrderRecord) => serverNow() - readDate(status?.placed_at).valueOf() < longestListing;

/**
 * Asks once more for orders that are not among the live ones: home tells then how they have ended. Until that is known
 * they stay there as they were, also after a lost answer.
 */
const checkIsOrderDeliveredAnsNeedsToShowRateRibbon =
  (departed: OrderRecord[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    for (const { order_id: orderId } of departed) {
      const isOver = await dispatch(fetchPlacedOrderById(orderId)).then(
        ({ success }) => !isNew(success.order),
        ({ isGone }: OrderLoss) => isGone,
      );
      if (isOver) dispatch(dropLiveOrder(orderId));
    }
  };

const takeLiveOrders =
  (
    listed: OrderRecord[],
    before: RootState,
    { doNotCheckCartIdForOrder }: ActiveOrdersOptions,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The platform may go on listing an order that has ended: home tells how, as of one that has left the list.
    const loaded = listed.filter((order) => !isOrderFinished(order));
    for (const orderId of Object.keys(getState().orderState.riderPath))
      if (!has(loaded, orderId)) dispatch(clearRiderLocation({ orderId }));
    if (!doNotCheckCartIdForOrder && listed.some(isOfHeldCart(getState()))) dispatch(clearLocalOrderCartState());

    const unlisted = selectActiveOrders(getState()).filter(({ order_id }) => !has(loaded, order_id));
    // The others were placed while the answer was on its way.
    const [departed, placedSince] = partition(unlisted, ({ order_id }) => has(selectActiveOrders(before), order_id));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [...placedSince, ...loaded, ...departed]));
    await dispatch(checkIsOrderDeliveredAnsNeedsToShowRateRibbon(departed));
  };

/** The modes that were asked for last, and whether the server has told their orders. */
let asked = '';
let told = Promise.resolve(true);

const loadActiveOrders =
  (ordering_mode_ids: ServerId[], options: ActiveOrdersOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const before = getState();
    const modes = asked;
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST_START'));
    const { data } = await appGetRequest<{ order?: OrderRecord[] }>(ApiEndpoints.fetch_user_live_orders, {
      ordering_mode_ids,
    });
    // The guest has gone on to an outlet with other modes, whose orders are on their way.
    if (asked !== modes) return told;
    const isSameGuest = selectAuthToken(getState()) === selectAuthToken(before);
    // Each that is missing is asked for once more, so a list that is left out may stand for an empty one.
    if (data && isSameGuest) await dispatch(takeLiveOrders(data.order ?? [], before, options));
    else dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', selectActiveOrders(getState())));
    return data !== undefined;
  };

/** Loads the guest's orders that have not ended yet. When that fails the known ones stay. Resolves to whether they are told. */
export const fetchActiveOrders =
  (options: ActiveOrdersOptions = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const ids = modesToAskFor(state);
    if (!selectAuthToken(state) || ids.length === 0) return true;
    const modes = ids.join();
    if (!state.orderState.isLoadingActiveOrders || asked !== modes) {
      asked = modes;
      told = dispatch(loadActiveOrders(ids, options));
    }
    return told;
  };
