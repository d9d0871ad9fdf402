import { isRefusal } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isBehindAnother } from '../rules/isBehindAnother';
import { orderIn, type OrderReply } from '../rules/orderIn';

/** How the loading of an order fails. */
export interface OrderLoss {
  error: unknown;
  /** Only the platform itself can say that there is nothing to show. */
  isGone: boolean;
}

/** Requests in the order in which they left: an old answer must not bring a cancelled order back to life. */
let latest = 0;
const latestKept: { [orderId: string]: number } = {};

/**
 * Asks for an order and hands it to `keep`. Rejects with an `OrderLoss` when that fails: a lost answer leaves the order
 * on the screen as it was last known, a refusal empties it.
 */
export const loadOrder =
  (
    orderId: ServerId | null | undefined,
    keep: (order: OrderRecord) => AppThunk,
  ): AppThunk<Promise<{ success: OrderReply }>> =>
  async (dispatch, getState) => {
    const request = (latest += 1);
    const isLate = () => request < (latestKept[String(orderId)] ?? 0);
    const fail = (error: unknown, isGone = false) => {
      if (!isLate() && (!orderId || !isBehindAnother(getState(), orderId)))
        dispatch(isGone ? actionDispatcher('PLACED_ORDER_DETAIL_FAILURE') : clearOrderDetailLoadingState());
      return Promise.reject({ error, isGone } satisfies OrderLoss);
    };
    if (!orderId) return fail('There is no order to load', true);

    if (!isBehindAnother(getState(), orderId)) dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    const authToken = selectAuthToken(getState());
    const result = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
    // Whoever has logged out meanwhile must not leave the order behind on home.
    if (selectAuthToken(getState()) !== authToken) return fail(result, true);
    if (!result.success) return fail(result, isRefusal(result));
    if (isLate()) return { success: result.data };
    latestKept[String(orderId)] = request;
    try {
      dispatch(keep(orderIn(result.data)));
      return { success: result.data };
    } catch (error) {
      return fail(error);
    }
  };
