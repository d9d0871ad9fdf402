import { isRefusal } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { orderFromReply, type OrderReply } from '../rules/orderFromReply';
import { isAnotherOrderShown } from '../selectors/isAnotherOrderShown';

/** What `loadOrder` rejects with. */
export interface OrderLoadError {
  error: unknown;
  /** False if the order may still exist, for example after a network error. */
  isGone: boolean;
}

/**
 * Loads an order and passes it to `apply`. If the server refuses, the tracking screen is cleared. After other errors it
 * keeps the last known version.
 */
export const loadOrder =
  (
    orderId: ServerId | null | undefined,
    apply: (order: OrderRecord) => AppThunk,
  ): AppThunk<Promise<{ success: OrderReply }>> =>
  async (dispatch, getState) => {
    const fail = (error: unknown, { isGone }: Pick<OrderLoadError, 'isGone'>) => {
      if (!orderId || !isAnotherOrderShown(getState(), orderId))
        dispatch(isGone ? actionDispatcher('PLACED_ORDER_DETAIL_FAILURE') : clearOrderDetailLoadingState());
      return Promise.reject({ error, isGone } satisfies OrderLoadError);
    };
    if (!orderId) return fail('There is no order to load', { isGone: true });

    if (!isAnotherOrderShown(getState(), orderId)) dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));
    const authToken = selectAuthToken(getState());
    const result = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
    // The guest has logged out since, so home must not show the order.
    if (selectAuthToken(getState()) !== authToken) return fail(result, { isGone: true });
    if (!result.success) return fail(result, { isGone: isRefusal(result) });
    try {
      dispatch(apply(orderFromReply(result.data)));
      return { success: result.data };
    } catch (error) {
      return fail(error, { isGone: false });
    }
  };
