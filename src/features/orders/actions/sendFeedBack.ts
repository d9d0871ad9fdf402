import { isLoginExpired, isRefusal } from '@/api/answers';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { logOrderRateEvent } from '@/engage/analyticsEvents';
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

/** Shows the result. The rating sheet stays open unless `onPressOk` closes it. */
const showOrderRatingFeedBackAlert = ({ message, onPressOk }: { message: string; onPressOk?: () => void }) =>
  showAppAlert({ title: label('order_rating_error', 'order rating'), message, onPressOk });

/** Replaces the rating sheet with the login. Resolves to false if the guest is still logged in. */
const askToLogIn = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState())) return false;
  dispatch(toggleOrderRateModal(false));
  dispatch(showLoginIfLoggedOut());
  return true;
};

/** What to tell the guest. `isFinal` is false if they can correct the rating or send it again. */
const resultOf = (reply: ApiResult) => {
  if (reply.success) {
    return { isFinal: true, message: label('order_rating_feeback_success', 'feedBack submitted successfully!') };
  }
  const { message, errors } = reply.error?.data ?? {};
  const fieldErrors = Object.values(errors ?? {}).join(',');
  // A refusal without field errors is final. For example, the order may have been rated on another phone.
  if (message && !fieldErrors && isRefusal(reply) && !isLoginExpired(reply)) return { isFinal: true, message };
  return { isFinal: false, message: fieldErrors || label('feeback_error') };
};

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
    if (isLoginExpired(reply) && (await dispatch(askToLogIn()))) return;
    const { isFinal, message } = resultOf(reply);
    if (!isFinal) return showOrderRatingFeedBackAlert({ message });

    dispatch(removeEndedOrder(orderIdToRate));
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
