import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { removeEndedOrder } from './endedOrders';

/** The guest has called about this order, so don't ask for a rating until they next open a push message. */
export const addOrderIdInteractedForRating =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    dispatch(removeEndedOrder(orderId));
    dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', [...getState().orderState.orderIdsWillBeRated, orderId]));
  };

export const removeOrderIdFromInteractedOrdersList =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    const others = getState().orderState.orderIdsWillBeRated.filter((id) => !isSameId(id, orderId));
    dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', others));
  };
