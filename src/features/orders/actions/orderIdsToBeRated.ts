import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { removeEndedOrder } from './endedOrders';

// If a guest calls about an order, we don't ask for their rating until they next open a push message. Until then, the
// order's id is in `orderIdsWillBeRated`.

export const isRatingPostponed = ({ orderState }: RootState, orderId: ServerId) =>
  orderState.orderIdsWillBeRated.some((id) => isSameId(id, orderId));

/** Postpones the rating of an order. */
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
