import { isLoginExpired, isReliableReply } from '@/api/answers';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ServerId } from '@/constants/records/values';
import { logOrderRateEvent } from '@/engage/actions/analyticsEvents';
import { showLoginIfLoggedOut } from '@/features/account/actions/showLoginIfLoggedOut';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleOrderRateModal } from '@/store/setters/modals';
import { resetOrdersFetchPageNumber } from '@/store/setters/orders';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { removeEndedOrder } from './endedOrders';
import { fetchPastOrders } from './fetchPastOrders';
import { nothingToRate, setOrderIdToBeRated } from './setOrderIdToBeRated';

interface Rating {
  comment: string;
  /** 1 to 5. */
  star: number;
  delivery_comment: string;
  /** 0 if the order wasn't a delivery. */
  delivery_star: number;
}

const showOrderRatingFeedBackAlert = ({ message, onPressOk }: { message: string; onPressOk?: () => void }) =>
  showAppAlert({ title: label('order_rating_error', 'order rating'), message, onPressOk });

/**
 * Shows the result, removes the order from home and reloads the past orders. The rating sheet closes when the guest
 * presses OK, because the order can't be rated again.
 */
const endRating =
  (orderId: ServerId, message: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(removeEndedOrder(orderId));
    showOrderRatingFeedBackAlert({
      message,
      onPressOk: () => {
        dispatch(setOrderIdToBeRated(nothingToRate));
        dispatch(toggleOrderRateModal(false));
      },
    });
    dispatch(resetOrdersFetchPageNumber());
    await dispatch(fetchPastOrders());
  };

/** Sends the guest's rating of `orderIdToRate`, and tells them the result. */
export const sendFeedBack =
  (rating: Rating): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isSubmittingFeedBack, orderIdToRate, orderWillBeRated } = getState().orderState;
    if (isSubmittingFeedBack || orderIdToRate === null) return;
    // Use the order's own outlet, because the guest may have selected another one since.
    const outletId = orderWillBeRated?.outlet_id ?? selectSelectedOutlet(getState())?.outlet_id ?? '';
    const feedback = {
      order_id: orderIdToRate,
      customer_id: selectUserData(getState())?.id,
      outlet_id: outletId,
      ...rating,
    };

    dispatch(actionDispatcher('IS_SUBMITTING_FEEDBACK_START'));
    const reply = await appPutRequest(ApiEndpoints.create_feedback(outletId, orderIdToRate), feedback);
    void logOrderRateEvent(feedback);
    dispatch(actionDispatcher('IS_SUBMITTING_FEEDBACK_COMPLETE'));

    if (reply.success) {
      const message = label('order_rating_feeback_success', 'feedBack submitted successfully!');
      return dispatch(endRating(orderIdToRate, message));
    }
    if (isLoginExpired(reply)) {
      // Logs the guest out if the server confirms that their login has expired.
      await dispatch(validateAuthToken());
      if (!selectIsLoggedIn(getState())) {
        dispatch(toggleOrderRateModal(false));
        dispatch(showLoginIfLoggedOut());
        return;
      }
    }

    const { message, errors = {} } = reply.error?.data ?? {};
    const fieldErrors = Object.values(errors).join(',');
    // Without field errors, a refusal is final. For example, the order may have been rated on another phone.
    const isFinal = isReliableReply(reply) && !fieldErrors;
    if (isFinal && message) return dispatch(endRating(orderIdToRate, message));
    // The sheet stays open, so that the guest can correct the rating or send it again.
    showOrderRatingFeedBackAlert({ message: fieldErrors || label('feeback_error') });
  };
