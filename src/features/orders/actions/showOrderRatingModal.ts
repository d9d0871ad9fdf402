import type { ServerId } from '@/constants/records/values';
import { toggleOrderRateModal } from '@/store/setters/modals';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isOrderDelivered } from '../rules/orderStatus';
import { requestOrder } from './requestOrder';
import { nothingToRate, setOrderIdToBeRated } from './setOrderIdToBeRated';

const askToRate =
  (orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const order = await requestOrder(orderId);
    if (!order || !isOrderDelivered(order) || selectAuthToken(getState()) !== authToken) return;
    dispatch(setOrderIdToBeRated({ orderId, orderingMode: order.ordering_mode?.tab ?? null, order }));
    dispatch(toggleOrderRateModal(true));
  };

/** After a message was opened: asks for a rating of the oldest order that the guest has put off. Nobody waits for it. */
export const showOrderRatingModal = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectAuthToken(getState())) return;
  dispatch(setOrderIdToBeRated(nothingToRate));
  dispatch(toggleOrderRateModal(false));
  const [oldest] = getState().orderState.orderIdsWillBeRated;
  if (oldest !== undefined) void dispatch(askToRate(oldest));
};
