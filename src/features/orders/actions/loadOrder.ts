import { isRefusal } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { orderIn, type OrderReply } from '../rules/orderIn';
import { isBehindAnother } from '../selectors/isBehindAnother';

/** How the loading of an order fails. */
export interface OrderLoss {
  error: unknown;
  /** Only the platform itself can say that there is nothing to show. */
  isGone: boolean;
}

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
    const fail = (error: unknown, isGone = false) => {
      if (!orderId || !isBehindAnother(getState(), orderId))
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
    try {
      dispatch(keep(orderIn(result.data)));
      return { success: result.data };
    } catch (error) {
      return fail(error);
    }
  };
