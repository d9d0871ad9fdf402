import { FINE_DINE } from '@/constants/appConstants';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { Payloads } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isOrderFinished } from '../rules/orderStatus';

type RatingTarget = Payloads['SET_ORDER_ID_FOR_RATING'];

export const nothingToRate: RatingTarget = { orderId: null, orderingMode: null, order: null };

/** Asks the guest to rate an order that has ended. One that still runs, or none, ends the asking. */
export const setOrderIdToBeRated =
  (target: RatingTarget): AppThunk =>
  (dispatch) => {
    const { order } = target;
    if (order?.ordering_mode?.type === FINE_DINE) {
      // The guest is still at the table: whatever was to rate before remains.
      if (order.session?.settled_at) dispatch(actionDispatcher('SET_ORDER_ID_FOR_RATING', target));
      return;
    }
    const isEnded = order !== null && isOrderFinished(order);
    dispatch(actionDispatcher('SET_ORDER_ID_FOR_RATING', isEnded ? target : nothingToRate));
  };
