import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { nothingToRate, setOrderIdToBeRated } from './setOrderIdToBeRated';

const keepOrderIds =
  (change: (orderIds: ServerId[]) => ServerId[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(setOrderIdToBeRated(nothingToRate));
    const orderIds = change(getState().orderState.orderIdsWillBeRated);
    dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', orderIds));
  };

/** The guest has dealt with the order: it is not offered at the next start, but with the next message that they open. */
export const addOrderIdInteractedForRating = ({ orderId }: { orderId: ServerId }) =>
  keepOrderIds((orderIds) => [...orderIds, orderId]);

export const removeOrderIdFromInteractedOrdersList = ({ orderId }: { orderId: ServerId }) =>
  keepOrderIds((orderIds) => orderIds.filter((id) => !isSameId(id, orderId)));
