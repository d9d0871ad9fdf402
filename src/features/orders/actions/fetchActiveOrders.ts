import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { DELIVERY_MODE, PICK_UP_MODE, QSR, SELF_SERVE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isOfHeldCart } from '../selectors/isOfHeldCart';
import { clearLocalOrderCartState } from './clearLocalOrderCartState';
import { clearRiderLocation } from './clearRiderLocation';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';

interface ActiveOrdersOptions {
  doNotCheckCartIdForOrder?: boolean;
  /** A mode that the guest is just changing to. */
  selectedDeliveryConfig?: OrderingModeKey;
}

const followedHere: readonly string[] = [DELIVERY_MODE, PICK_UP_MODE, QSR];

/** Orders at a table with a bill are followed through its session instead. */
const modesToAskFor = (state: RootState, key = selectSelectedModeKey(state)) => {
  const tabs = selectOrderingModeTabs(state);
  const selected = tabs[key];
  const modes =
    selected?.restaurantOrderingMode === SELF_SERVE
      ? [selected]
      : Object.values(tabs).filter(({ restaurantOrderingMode: mode }) => mode && followedHere.includes(mode));
  return modes.flatMap(({ orderingModeId }) => orderingModeId ?? []);
};

const has = (orders: OrderRecord[], id: ServerId | null | undefined) =>
  orders.some(({ order_id }) => isSameId(order_id, id));

/** An order that has just left the live ones is asked for once more: a delivered one can be rated then. */
const checkIsOrderDeliveredAnsNeedsToShowRateRibbon =
  ({
    activeOrders,
    oldActiveOrders,
  }: Record<'activeOrders' | 'oldActiveOrders', OrderRecord[]>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const departed = oldActiveOrders.find(({ order_id }) => !has(activeOrders, order_id));
    if (departed) await dispatch(fetchPlacedOrderById(departed.order_id)).catch(() => {});
  };

const takeLiveOrders =
  (loaded: OrderRecord[], before: RootState, { doNotCheckCartIdForOrder }: ActiveOrdersOptions): AppThunk =>
  (dispatch, getState) => {
    const { activeOrderDetails: oldActiveOrders } = before.orderState;
    void dispatch(checkIsOrderDeliveredAnsNeedsToShowRateRibbon({ activeOrders: loaded, oldActiveOrders }));

    const { riderPath, activeOrderDetails } = getState().orderState;
    for (const orderId of Object.keys(riderPath)) if (!has(loaded, orderId)) dispatch(clearRiderLocation({ orderId }));
    if (!doNotCheckCartIdForOrder && loaded.some(isOfHeldCart(getState()))) dispatch(clearLocalOrderCartState());

    // Placed while the answer was on its way.
    const placedSince = activeOrderDetails.filter(({ order_id: id }) => !has(oldActiveOrders, id) && !has(loaded, id));
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [...placedSince, ...loaded]));
  };

/** The modes that were asked for last, and whether the server has told their orders. */
let asked = '';
let told = Promise.resolve(true);

const loadActiveOrders =
  (ordering_mode_ids: number[], options: ActiveOrdersOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const before = getState();
    const modes = asked;
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST_START'));
    const { data } = await appGetRequest<{ order?: OrderRecord[] }>(ApiEndpoints.fetch_user_live_orders, {
      ordering_mode_ids,
    });
    // The guest has gone on to another mode, whose orders are on their way.
    if (asked !== modes) return told;
    const isSameGuest = selectAuthToken(getState()) === selectAuthToken(before);
    if (data?.order && isSameGuest) dispatch(takeLiveOrders(data.order, before, options));
    else dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', getState().orderState.activeOrderDetails));
    return data !== undefined;
  };

/** Loads the guest's orders that have not ended yet. When that fails the known ones stay. Resolves to whether they are told. */
export const fetchActiveOrders =
  (options: ActiveOrdersOptions = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const ids = modesToAskFor(state, options.selectedDeliveryConfig);
    if (!selectAuthToken(state) || ids.length === 0) return true;
    const modes = ids.join();
    if (!state.orderState.isLoadingActiveOrders || asked !== modes) {
      asked = modes;
      told = dispatch(loadActiveOrders(ids, options));
    }
    return told;
  };
