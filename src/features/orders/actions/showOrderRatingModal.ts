import type { ServerId } from '@/constants/records/values';
import { toggleOrderRateModal } from '@/store/setters/modals';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderDelivered, isOrderRated } from '../rules/orderStatus';
import { removeOrderIdFromInteractedOrdersList } from './orderIdsToBeRated';
import { requestOrder } from './requestOrder';
import { rateOrder } from './setOrderIdToBeRated';

/** Once is enough: whoever closes the sheet is not asked again by the next message. */
const askToRate =
  (orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const order = await requestOrder(orderId);
    // The stars that the guest is giving by now are for another order.
    const isRating = getState().uiModalsState.isShowOrderRateModal;
    if (!order || isRating || selectAuthToken(getState()) !== authToken) return;
    dispatch(removeOrderIdFromInteractedOrdersList({ orderId }));
    if (isOrderDelivered(order) && !isOrderRated(order)) dispatch(rateOrder(order));
  };

/** After a message was opened: asks for a rating of the oldest order about which the guest has called. Nobody waits for it. */
export const showOrderRatingModal = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectAuthToken(getState())) return;
  dispatch(toggleOrderRateModal(false));
  const [oldest] = getState().orderState.orderIdsWillBeRated;
  if (oldest !== undefined) void dispatch(askToRate(oldest));
};
