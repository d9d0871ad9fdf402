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
 * Loads an order and passes it to `apply`. If the order is gone, it is removed from the tracking screen. After other
 * errors, the screen keeps the last known version.
 */
export const loadOrder =
  (
    orderId: ServerId | null | undefined,
    apply: (order: OrderRecord) => AppThunk,
  ): AppThunk<Promise<{ success: OrderReply }>> =>
  async (dispatch, getState) => {
    if (!orderId) {
      dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
      throw { error: 'There is no order to load', isGone: true } satisfies OrderLoadError;
    }
    // If the guest opens another order during the request, leave the tracking screen as it is.
    const canUpdateScreen = () => !isAnotherOrderShown(getState(), orderId);
    if (canUpdateScreen()) dispatch(actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', true));

    const authToken = selectAuthToken(getState());
    const result = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
    // After a logout, the app must not show the order.
    const hasLoggedOut = selectAuthToken(getState()) !== authToken;
    const isGone = hasLoggedOut || isRefusal(result);
    const fail = (error: unknown) => {
      if (canUpdateScreen())
        dispatch(isGone ? actionDispatcher('PLACED_ORDER_DETAIL_FAILURE') : clearOrderDetailLoadingState());
      return Promise.reject({ error, isGone } satisfies OrderLoadError);
    };

    if (hasLoggedOut || !result.success) return fail(result);
    try {
      dispatch(apply(orderFromReply(result.data)));
      return { success: result.data };
    } catch (error) {
      // `apply` can't handle the order, for example because it is incomplete.
      return fail(error);
    }
  };
