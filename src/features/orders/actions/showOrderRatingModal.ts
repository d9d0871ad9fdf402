import type { ServerId } from '@/constants/records/values';
import { toggleOrderRateModal } from '@/store/setters/modals';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderDelivered, isOrderRated } from '../rules/orderStatus';
import { removeOrderIdFromInteractedOrdersList } from './orderIdsToBeRated';
import { queryOrder } from './queryOrder';
import { rateOrder } from './setOrderIdToBeRated';

/** Asks only once, even if the guest closes the sheet without rating the order. */
const askToRate =
  (orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const order = await queryOrder(orderId);
    // Don't interrupt a guest who has started to rate another order.
    const isRating = getState().uiModalsState.isShowOrderRateModal;
    if (!order || isRating || selectAuthToken(getState()) !== authToken) return;
    dispatch(removeOrderIdFromInteractedOrdersList({ orderId }));
    if (isOrderDelivered(order) && !isOrderRated(order)) dispatch(rateOrder(order));
  };

/** Called when the guest opens a push message. Asks them to rate the oldest order that they have called about. */
export const showOrderRatingModal = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectAuthToken(getState())) return;
  dispatch(toggleOrderRateModal(false));
  const [oldest] = getState().orderState.orderIdsWillBeRated;
  if (oldest !== undefined) void dispatch(askToRate(oldest));
};
