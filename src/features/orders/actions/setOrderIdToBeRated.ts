import type { OrderRecord } from '@/constants/records/order';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleOrderRateModal } from '@/store/setters/modals';
import type { Payloads } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

type RatingTarget = Payloads['SET_ORDER_ID_FOR_RATING'];

export const nothingToRate: RatingTarget = { orderId: null, orderingMode: null, order: null };

export const setOrderIdToBeRated = (target: RatingTarget) => actionDispatcher('SET_ORDER_ID_FOR_RATING', target);

/** Opens the rating sheet for an order. */
export const rateOrder =
  (order: OrderRecord): AppThunk =>
  (dispatch) => {
    const orderingMode = order.ordering_mode?.tab ?? null;
    dispatch(setOrderIdToBeRated({ orderId: order.order_id, orderingMode, order }));
    dispatch(toggleOrderRateModal(true));
  };
